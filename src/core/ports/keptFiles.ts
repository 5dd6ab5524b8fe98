/** Where photos lie that must outlive the client. In the browser the address of a photo holds the picture itself. */
export interface KeptFiles {
  /** Answers its place, which `pathOf` finds again at any later start. */
  keep: (path: string) => Promise<string>;
  /** Nothing where the file is gone. */
  pathOf: (place: string) => string | undefined;
  /** Takes any file, such as a picture in the cache that has served its turn. */
  drop: (place: string) => void;
  dropAll: () => void;
}

export const keptFiles: KeptFiles = {
  keep: async (path) => path,
  pathOf: (place) => place,
  drop: () => {},
  dropAll: () => {},
};
