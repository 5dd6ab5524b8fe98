/*
 * Form for a new or stored quotation: header fields, goods with prices, and a separate picker for
 * a line's unit. `useWork` holds the document, and every edit goes through its `change` or through
 * the line operations built on it. Whatever alters a line's price or unit must also bring its
 * margins up to date with the header. Saving checks the document, may ask about a loss, and then
 * posts it.
 */
import { useMemo, useState } from 'react';
import type { Ask } from '@/core/api';
import { useLookups, useSubmit, useToList } from '@/core/forms';
import { useHeader } from '@/core/nav';
import { CascadePicker } from '@/core/pickers';
import { BottomBar, Cell, Group } from '@/core/ui';
import {
  type GoodsList,
  ListEntry,
  linesIn,
  type PriceEntry,
  QuotationGoodsPicker,
  SaveButton,
  useStored,
  useWork,
} from '@/documents';
import {
  inUnit,
  newQuotation,
  openedQuotation,
  type QuotationDocument,
  type QuotationItem,
  withPicked,
} from '../../rules/quotation/quotation';
import { lossQuestion, quotationBody, quotationProblems } from '../../rules/quotation/quotationBody';
import { entriesOfType, withMargins } from '../../rules/quotation/quotationPricing';
import { QuotationCard } from './QuotationCard';
import { QuotationHeader } from './QuotationHeader';
import { loadQuotation } from './quotationCalls';

/**
 * Lives outside the component, so the same object is passed on every render.
 */
const lookups = {
  priceTypes: (ask: Ask) => ask('/common/price/type/list', {}),
  customerTypes: (ask: Ask) => ask('/common/company/cus/type/list', { type: 2 }),
};
/**
 * Given to `useWork` as a step that changes nothing: margins are settled where a line is edited
 * instead.
 */
const asItIs = (quotation: QuotationDocument) => quotation;
const noProblems: ReturnType<typeof quotationProblems> = [];
const byUnit = { label: 'unit', value: 'unit' } as const;

/** `id`: 0 for a new quotation. */
export function QuotationEntry({ id }: { id: number }) {
  useHeader({ title: id > 0 ? '修改报价单' : '新增报价单' });
  const work = useWork(newQuotation, asItIs);
  const { document, current, change } = work;
  const { header } = document;
  const { customerLevelId, customerTypeId } = header;
  const { lists, refilling } = useLookups(lookups);

  // Replaces the blank quotation once the stored one has come.
  const record = useStored(id, loadQuotation, (stored) => change(() => openedQuotation(stored)));

  // Problems stay hidden until a save has been refused once. From then on they are worked out at
  // each render, so a mark goes away as soon as its field is put right.
  const [refused, setRefused] = useState(false);
  const toList = useToList('产品报价单');
  const { submit, busy } = useSubmit({
    record,
    // Without a text there is no question. The question reads the document as it is at that
    // moment, not as last rendered.
    ask: () => {
      const text = lossQuestion(current());
      return text === undefined ? undefined : { text, ok: '确认', cancel: '返回' };
    },
    checks: [
      refilling(() => {
        // Only the first problem is returned as text; the header marks its fields from the full
        // list.
        const [first] = quotationProblems(current());
        if (first) setRefused(true);
        return first?.text;
      }),
    ],
    // The id goes into the body, as new and stored quotations are saved at the same address.
    send: (post) => post('/quotation/save', quotationBody(current(), id)),
    on: { 0: toList },
  });

  // Goods are priced by the price type, so none can be added before one is chosen. With a type
  // chosen this gives `false`, which `missing` below turns into `undefined`.
  const untyped = refilling(() => !customerLevelId && '请先选择价格类型');

  const own = linesIn(work, 'lines');
  /** The line that is to be priced in another unit. */
  const [changing, setChanging] = useState<QuotationItem>();
  // Looks the line up again by key, since `changing` is a copy from when the picker opened and the
  // line may have been edited or removed since. Closing without a choice, or with the line gone,
  // changes nothing but still ends the choice.
  const take = ([entry]: PriceEntry[] = []) => {
    const line = current().lines.find(({ key }) => key === changing?.key);
    if (entry && line) own.replace(inUnit(line, entry, current().header));
    setChanging(undefined);
  };
  // Keeps the same object until one of the two ids changes, so edits to other header fields do not
  // hand the goods picker new parameters.
  const params = useMemo(() => ({ customerLevelId, customerTypeId }), [customerLevelId, customerTypeId]);
  const goods: GoodsList<QuotationItem> = {
    ...own,
    // Edits typed on a card pass through here, which renews the line's margins against the header.
    // `take` uses `own.replace` directly, because `inUnit` has already been given the header.
    replace: (line) => own.replace(withMargins(line, current().header)),
    // The picker's answer is merged with the old document by `withPicked`, not through the line
    // operations.
    refill: (picked) => change((old) => withPicked(old, picked)),
    mark: asPicked,
    recount: asPicked,
    Card: QuotationCard,
    open: setChanging,
    // Rendered by the list when goods are to be added; leaving without a choice passes `undefined`
    // on.
    picker: ({ close }) => (
      <QuotationGoodsPicker
        params={params}
        close={(picked) => close(picked as QuotationItem[] | undefined)}
      />
    ),
  };
  return (
    <>
      <ListEntry
        saving={busy}
        record={record}
        list={goods}
        missing={() => untyped() || undefined}
        empty="请选择产品"
        above={(addGoods) => (
          <>
            <QuotationHeader
              work={work}
              lists={lists}
              problems={refused ? quotationProblems(document) : noProblems}
            />
            <Group>
              <Cell label="选择产品" plus onPress={addGoods} />
            </Group>
          </>
        )}
        footer={() => (
          <BottomBar>
            <SaveButton title="完成" busy={busy} onPress={submit} />
          </BottomBar>
        )}
      />
      <CascadePicker<PriceEntry>
        visible={changing !== undefined}
        title="单位"
        data={changing ? entriesOfType(changing, header) : []}
        format={byUnit}
        chooseData={changing?.unit}
        close={take}
      />
    </>
  );
}

/**
 * Lines are taken as they were picked, with no mark or recount. The constant stands after the
 * component that uses it, which works because it is read only at render.
 */
const asPicked = (line: QuotationItem) => line;
