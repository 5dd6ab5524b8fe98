/*
 * Lists the portal's investment posts, searched by title or keyword, and opens the details of the
 * row pressed.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { Headline } from './Headline';

/** Companies that look for partners. */
export default function PortalInvestmentListScreen() {
  // The order of the spreads matters: `start` overrides the sets before it, and `whileTyping`,
  // being last, overrides everything.
  return (
    <RecordList
      placeholder="招商标题、关键字"
      behaviour={{ ...byTens, ...quiet, start: 10, ...whileTyping }}
      load={({ text, size }) =>
        apiRequest('/portal/index/investment/list', { currentPage: 1, pageSize: size, kw: text })
      }
      facts={({ title, companyName, lastTime }) => <Headline title={title} by={companyName} at={lastTime} />}
      onOpen={({ id }) => openRoute('招商详情', { id })}
      back={null}
    />
  );
}
