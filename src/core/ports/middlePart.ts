interface Size {
  width: number;
  height: number;
}

/** The largest part around the middle of a picture that has the proportions wanted. */
export function middlePart(picture: Size, { width, height }: Size) {
  const scale = Math.min(picture.width / width, picture.height / height);
  const part = { width: Math.round(width * scale), height: Math.round(height * scale) };
  return {
    ...part,
    originX: Math.round((picture.width - part.width) / 2),
    originY: Math.round((picture.height - part.height) / 2),
  };
}
