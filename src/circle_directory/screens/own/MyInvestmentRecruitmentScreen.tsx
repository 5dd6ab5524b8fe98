/*
 * Shows the company's investment posts and recruitment posts as two views of one screen. Both
 * lists share their behaviour, their unused filters and the way they show a state. A post that is
 * no longer valid keeps only 详情 and 删除; a valid one can also ask for 修改, which merely shows a
 * message, and a recruitment post for 刷新.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { byTens, quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type CardFact, RecordList, RecordViews, type RowTools } from '@/core/records';
import { colors, space, Txt, toast } from '@/core/ui';
import { isValid, type OwnInvestment, type OwnRecruitment, validity } from '../../rules/posts';
import { deletion, editElsewhere } from './postActions';

/**
 * Later keys win in a spread, so `start: 20` holds whatever the two sets before it contain.
 */
const behaviour = { ...byTens, ...quiet, start: 20 };
/**
 * Spread into both requests, so that the two lists send the same date and status fields; nothing
 * on this screen sets them.
 */
const anyTime = { startDate: '', endDate: '', status: '' } as const;

/**
 * Words and look both come from the same post, and `isValid` also decides on the actions below, so
 * a post shown as done is one that offers 修改.
 */
const stateOf = (post: OwnInvestment | OwnRecruitment): CardFact => ({
  label: '状态：',
  value: validity(post),
  as: isValid(post) ? 'done' : 'draft',
});

/**
 * Built once when the module loads, so the screen passes the same element at every render. It can
 * therefore use no props or hooks of the screen.
 */
const investments = (
  <RecordList<OwnInvestment>
    placeholder="标题"
    behaviour={behaviour}
    load={({ text, size }) =>
      apiRequest('/business/circle/investment/list', {
        condition: text,
        currentPage: 1,
        pageSize: size,
        ...anyTime,
      })
    }
    facts={(post) => ({
      name: { label: '招商标题：', value: post.title },
      lines: [
        [{ label: '招商编号：', value: post.code }, stateOf(post)],
        [
          { label: '招商区域：', value: post.areaStr },
          { label: '县/区数：', value: post.areaNumber },
        ],
        [
          { label: '招商天数：', value: post.days },
          { label: '合计时长：', value: post.totalTime },
        ],
        [{ label: '发布时间：', value: post.firstReleaseTime }],
      ],
    })}
    title={() => undefined}
    actions={(post, tools) => [
      ...(isValid(post) ? [{ text: '修改', run: editElsewhere }] : []),
      { text: '详情', run: () => openRoute('招商详情(商圈)', { id: post.id }) },
      deletion(tools, () => apiRequest('/business/circle/investment/del', [post.id])),
    ]}
    back={null}
  />
);

/** Brings a post to the top of the portal's list. */
async function renew({ id }: OwnRecruitment, { reload }: RowTools) {
  // Waits for the answer before loading again, since an earlier load could still bring the old
  // order and 更新时间.
  const { code, msg = '' } = await apiRequest('/business/circle/recruit/flush', { id });
  // Any other code leaves the list as it is and shows the server's message, or an empty one if
  // none came.
  if (code === 0) reload();
  else toast.fail(msg);
}

/**
 * Built once like `investments`. A valid post has four actions here, an ended one two.
 */
const recruitments = (
  <RecordList<OwnRecruitment>
    placeholder="标题"
    behaviour={behaviour}
    load={({ text, size }) =>
      apiRequest('/business/circle/recruit/list', {
        condition: text,
        currentPage: '1',
        pageSize: size,
        ...anyTime,
      })
    }
    facts={(post) => ({
      name: { label: '招聘职位：', value: post.title },
      lines: [
        [{ label: '招聘编号：', value: post.code }, stateOf(post)],
        [
          { label: '区/县数：', value: post.areaNumber },
          { label: '招聘天数：', value: post.days },
        ],
        [
          { label: '薪资：', value: post.salary },
          { label: '合计时长：', value: post.totalTime },
        ],
        [{ label: '发布时间：', value: post.startDate }],
        [{ label: '更新时间：', value: post.refreshDate }],
      ],
    })}
    title={() => undefined}
    actions={(post, tools) => [
      ...(isValid(post)
        ? [
            { text: '修改', run: editElsewhere },
            { text: '刷新', run: () => renew(post, tools) },
          ]
        : []),
      { text: '详情', run: () => openRoute('招聘详情(商圈)', { id: post.id }) },
      deletion(tools, () => apiRequest('/business/circle/recruit/del', [post.id])),
    ]}
    back={null}
  />
);

/** What the company itself looks for: partners and staff. */
export default function MyInvestmentRecruitmentScreen() {
  return (
    <View style={styles.screen}>
      <Txt size={14} color="ink2" style={styles.allowance}>
        可用时长：30(天.县)
      </Txt>
      <RecordViews first={1} views={{ 招商列表: investments, 招聘列表: recruitments }} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  allowance: { paddingHorizontal: space.l, paddingVertical: space.m, backgroundColor: colors.group },
});
