/** What the checks read of the address block. */
export interface FormAddress {
  /** One per level of the region; empty where a name has no id. */
  ids: readonly (string | null)[];
  text: string;
  location: string;
  /** The point was taken from the map in this form. */
  picked: boolean;
}

export const regionLevels = 3;
