/** The same numbers at every start, so that a flow finds the same customers and prices everywhere. */
export function randomFrom(seed: number) {
  let state = seed;
  const next = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  return {
    whole: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    money: (from: number, to: number) => Math.round((from + next() * (to - from)) * 10) / 10,
    of: <T>(choices: readonly T[]): T => choices[Math.floor(next() * choices.length)] as T,
  };
}

/** "好又多 hao you duo" -> the text, its pinyin and its initials. */
export function spelled(...words: string[]) {
  const parts = words.map((word) => word.split(' '));
  const sounds = parts.flatMap(([, ...syllables]) => syllables);
  return {
    name: parts.map(([text]) => text).join(''),
    pinyin: sounds.join(''),
    pyjc: sounds.map((sound) => sound[0]).join(''),
  };
}

export const cents = (value: number) => Math.round(value * 100) / 100;
export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A barcode of the range that shops give out themselves, so that no real article answers to it. */
export function barcode(number: number): string {
  const digits = `21${String(number).padStart(10, '0')}`;
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (index % 2 ? 3 : 1), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}
