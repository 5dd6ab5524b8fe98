import type { NumberField } from './numberFields';

/**
 * How a request ended besides 0, done: nobody was signed in, it was done with a warning, no answer came, or it is to be
 * confirmed and sent again. All others are refusals.
 */
export const answerCodes = { signedOut: 2, warned: 4, notReached: 10, toConfirm: 11 } as const;

/** The envelope of every reply. */
export interface ApiResult<T = unknown> {
  code: number;
  msg?: string;
  item?: T;
}

export interface PageResult<Row> {
  list?: Row[];
  total: number;
}

export interface Paging {
  currentPage: number;
  pageSize: number;
}

/** The rows in a reply that is a page. */
export type RowOf<Page> = NonNullable<Page> extends PageResult<infer Row> ? Row : never;

/** Texts that every record has. */
type Filled =
  | 'name'
  | `${string}Name`
  | 'title'
  | 'code'
  | 'unit'
  | 'url'
  | `${string}Time`
  | `${string}Date`
  | 'loginPhone';

/**
 * Refuses a reply that takes a list, a record or any other text for granted, and numbers that would stay text, at any
 * depth. `value` may: units only calculate with it, and parameters of goods have texts there.
 */
type Emptiable<Reply> = {
  [Field in keyof Reply]: unknown extends Reply[Field]
    ? unknown
    : Field extends number
      ? Emptiable<Reply[Field]>
      : Reply[Field] extends (Field extends Filled ? object : object | string)
        ? 'may be empty: declare it with "?"'
        : Reply[Field] extends (Field extends NumberField | 'value' ? never : number | undefined)
          ? 'may come as text: enter its name in numberFields.ts'
          : Emptiable<Reply[Field]>;
};

/**
 * One call of the service. It sends null for whatever is empty, and here null arrives as undefined (`received`): declare
 * each list, record and text that may be empty with "?", never with null, and read it with a default value. The compiler
 * refuses those without "?". Where nothing is read, the reply is null. A record that goes back to the service keeps the
 * nulls that it came with.
 */
export interface Call<Body, Reply extends Emptiable<Reply>, Beside = unknown> {
  body: Body;
  reply: Reply;
  /** What travels beside `item` in the envelope. */
  beside: Beside;
}

/**
 * A call that must not be made twice: it stores something new unless its body has an `id`, or it is a switch, which a
 * second call would turn back. `apiRequest` does not take it: `useSubmit` hands its `send` a `post` that asks first.
 */
export interface Posting<Body, Reply extends Emptiable<Reply>> extends Call<Body, Reply> {
  storesNew: true;
}

/** A file on the image server. */
export interface UploadedFile {
  id?: number;
  /** Relative to the image server. */
  url: string;
  name: string;
  suffix?: string;
  /** Bytes. */
  size?: number;
}

/**
 * Path -> Call; the client and the demo service are typed by the same rows. Each path stands once, in the contract.ts of
 * the area that the call belongs to, whoever asks first. Others name what they read of the reply in types of their own,
 * so that the owner can widen it.
 */
export interface ServiceContract {
  /** Multipart: see `apiUpload`. */
  '/common/file/upload/minio': Call<FormData, UploadedFile>;
}

export type ServicePath = keyof ServiceContract & string;
export type PostingPath = {
  [P in ServicePath]: ServiceContract[P] extends { storesNew: true } ? P : never;
}[ServicePath];

/** What may be asked again at any time. */
export type RepeatablePath = Exclude<ServicePath, PostingPath>;

export type BodyOf<P extends ServicePath> = ServiceContract[P]['body'];
export type ReplyOf<P extends ServicePath> = ServiceContract[P]['reply'];
/** The whole envelope of a call. */
export type ResultOf<P extends ServicePath> = ApiResult<ReplyOf<P>> & ServiceContract[P]['beside'];

type Headers = Record<string, string>;
export type RequestArgs<P extends ServicePath> =
  undefined extends BodyOf<P>
    ? [body?: BodyOf<P>, extraHeaders?: Headers, milliseconds?: number]
    : [body: BodyOf<P>, extraHeaders?: Headers, milliseconds?: number];
