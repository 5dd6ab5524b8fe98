/** A plain head and shoulders, in a colour of its own for each person. */
export function portrait(path: string): string {
  const hue = (Number(/\d+/.exec(path)?.[0] ?? 0) * 67 + 190) % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">
<rect width="200" height="200" fill="hsl(${hue} 34% 88%)"/><g fill="hsl(${hue} 38% 40%)"><circle cx="100" cy="80" r="36"/><path d="M30 200c0-46 30-70 70-70s70 24 70 70z"/></g></svg>`;
}
