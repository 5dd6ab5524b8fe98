import type { ComponentType, ReactElement } from 'react';
import type { GoodsLine } from '../rules/lines/goodsLine';
import type { LineScan, ScanFilter } from '../scanning/scanKinds';
import type { Work } from './useWork';

/** What a card does. The same object from drawing to drawing: a new one draws every card again. */
export interface LineActions<Line> {
  change: (line: Line) => void;
  remove: (line: Line) => void;
  /** Picks new goods that go after this line. */
  addAfter: (line: Line) => void;
  /** A tap on what has a choice of its own on the card, such as the goods' promotion, unit or supplier. */
  open: (line: Line) => void;
}

export interface GoodsCardProps<Line> {
  line: Line;
  index: number;
  actions: LineActions<Line>;
  /** Why a save refused this line. */
  wrong?: string;
  backgroundColor?: string;
}

/** What every goods picker takes from the list that it fills. */
interface PickerSlot<Line> {
  preProdata: readonly Line[];
  addKey: string;
  close: (lines?: Line[]) => void;
}

/** One list of goods on a document: how its lines change and look, and where new ones come from. */
export interface GoodsList<Line extends GoodsLine> {
  lines: readonly Line[];
  /** Lines that the document makes by itself. They stand first; the picker and the scanner leave them alone. */
  given?: readonly Line[];
  replace: (line: Line) => void;
  remove: (line: Line) => unknown;
  /** All lines anew, from the picker or the scanner. */
  refill: (lines: Line[], by: 'picker' | 'scanner') => void;
  /** Makes picked or scanned goods a line of this list; its key comes from the frame. */
  mark: (line: Line) => Line;
  /** Brings a line's counts in line with its basic quantity, which the scanner changed since it was as `before`. */
  recount: (line: Line, before: Line) => Line;
  Card: ComponentType<GoodsCardProps<Line>>;
  /** How many lines there must have been for the list to go to its end after new ones were picked; 0 unless given. */
  endFrom?: number;
  /** The goods picker, which fills the window. */
  picker: (slot: PickerSlot<Line>) => ReactElement;
  scan?: {
    type: LineScan;
    params: ScanFilter;
    showPrice?: boolean;
    /** Scanned goods take the place of a line with the same key: of the same goods, promotion, date and batch unless given. */
    keyOf?: (line: Line) => string;
    /** Why the list can't take scanned goods. */
    refuse?: (scanned: readonly Line[]) => string | undefined;
  };
  open?: (line: Line) => void;
  /** The ground of a card that stands out. */
  colorOf?: (line: Line) => string | undefined;
}

/** The fields of a document that are lists of goods, and what stands in them. */
type ListName<Document> = {
  [Name in keyof Document]: Document[Name] extends GoodsLine[] ? Name : never;
}[keyof Document];
type LineOf<List> = List extends (infer Line extends GoodsLine)[] ? Line : never;

/** The lines and changes of a list that is a field of its document. */
export function linesIn<Document extends { header: object }, Name extends ListName<Document>>(
  { document, change }: Pick<Work<Document>, 'document' | 'change'>,
  name: Name,
): Pick<GoodsList<LineOf<Document[Name]>>, 'lines' | 'replace' | 'remove' | 'refill'> {
  type Line = LineOf<Document[Name]>;
  const edit = (next: (lines: Line[]) => Line[], demanded?: boolean) =>
    change((old) => ({ ...old, [name]: next(old[name] as Line[]) }), demanded);
  return {
    lines: document[name] as Line[],
    replace: (line) => edit((lines) => lines.map((old) => (old.key === line.key ? line : old))),
    remove: (line) => edit((lines) => lines.filter(({ key }) => key !== line.key), true),
    refill: (lines) => edit(() => lines, true),
  };
}
