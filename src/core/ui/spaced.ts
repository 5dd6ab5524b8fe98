/** A narrow colon, unlike a full-width one, brings no room of its own before the value. */
export const spaced = (caption: string): string => (caption.endsWith(':') ? `${caption} ` : caption);
