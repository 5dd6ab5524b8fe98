/** The envelope of every reply: 0 done, 2 not signed in, 4 done with a warning, 10 not reached, 11 confirm and resend. */
export interface ApiResult<T = unknown> {
  code: number;
  msg?: string;
  item?: T;
}

export interface PageResult<Row> {
  list: Row[];
  total: number;
}

export interface Call<Body, Reply> {
  body: Body;
  reply: Reply;
}

/**
 * A call that stores something new unless its body has an `id`. The service stores two when it is sent twice, so that
 * `apiRequest` does not take it: `useSubmit` hands its `send` a `post` that asks first.
 */
export interface Posting<Body, Reply> extends Call<Body, Reply> {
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

/** Path -> Call. Every area's contract.ts adds its own paths; the client and the demo service are typed by the same rows. */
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

export type BodyOf<P extends ServicePath> =
  ServiceContract[P] extends Call<infer Body, unknown> ? Body : never;
export type ReplyOf<P extends ServicePath> =
  ServiceContract[P] extends Call<unknown, infer Reply> ? Reply : never;

type Headers = Record<string, string>;
export type RequestArgs<P extends ServicePath> =
  undefined extends BodyOf<P>
    ? [body?: BodyOf<P>, extraHeaders?: Headers, milliseconds?: number]
    : [body: BodyOf<P>, extraHeaders?: Headers, milliseconds?: number];
