/*
 * Builds the bytes of a ticket by appending printer commands and GBK text to one queue. Calls
 * chain, and their order matters, since a format applies to what is written after it. The queue
 * starts with the initialisation bytes, both in a new builder and after clear.
 */
import { EscPosCommands } from './escPosCommands';
import { encodeGbk } from './gbk';

const { LF, EOL, BEEP, COLOR, HARDWARE, LINE_SPACING, TEXT_FORMAT } = EscPosCommands;

/** By width and height. */
const magnifications: Record<string, readonly number[]> = {
  '1x2': TEXT_FORMAT.TXT_2HEIGHT,
  '2x1': TEXT_FORMAT.TXT_2WIDTH,
  '2x2': TEXT_FORMAT.TXT_4SQUARE,
};

/** Collects the bytes of one ticket; every call adds to those before it. */
export class EscPosBuilder {
  private queue: number[] = [...HARDWARE.HW_INIT];

  /**
   * Undefined adds nothing, which setSize relies on for a pair without an entry.
   */
  private add(bytes: readonly number[] | undefined): this {
    if (bytes) this.queue.push(...bytes);
    return this;
  }

  text(text?: string | null): this {
    return text ? this.add(encodeGbk(text)) : this;
  }

  print(text?: string | null): this {
    return this.text(text).add(LF);
  }

  println(text = ''): this {
    // print adds its own LF after EOL, so an empty line follows: "A" gives 41 0a 0a.
    return this.print(text + EOL);
  }

  setAlign(name: 'lt' | 'ct' | 'rt'): this {
    return this.add(TEXT_FORMAT[`TXT_ALIGN_${name.toUpperCase() as Uppercase<typeof name>}`]);
  }

  setFont(name: 'a' | 'b' | 'c'): this {
    return this.add(TEXT_FORMAT[`TXT_FONT_${name.toUpperCase() as Uppercase<typeof name>}`]);
  }

  /** Magnifies what follows: 1 or 2 times in width and height. */
  setSize(width: number, height: number): this {
    // Anything above 2 leaves the current size as it was.
    if (width > 2 || height > 2) return this;
    // The reset comes first because 1x1 has no entry of its own: 1, 1 sends 1b2100 alone, and 1, 2
    // sends 1b2100 1b2110.
    return this.add(TEXT_FORMAT.TXT_NORMAL).add(magnifications[`${width}x${height}`]);
  }

  setBold(on = true): this {
    return this.add(on === false ? TEXT_FORMAT.TXT_BOLD_OFF : TEXT_FORMAT.TXT_BOLD_ON);
  }

  setUnderline(on = true): this {
    return this.add(on === false ? TEXT_FORMAT.TXT_UNDERL_OFF : TEXT_FORMAT.TXT_UNDERL_ON);
  }

  setLineSpacing(dots?: number | null): this {
    return this.add(
      dots === undefined || dots === null ? LINE_SPACING.LS_DEFAULT : LINE_SPACING.LS_SET(dots),
    );
  }

  lineFeed(lines = 1): this {
    // Sends one LF more than lines: 3 gives four, 0 gives one.
    return this.text(EOL.repeat(lines)).add(LF);
  }

  setColor(color: number): this {
    return this.add(COLOR[color === 1 ? 1 : 0]);
  }

  beep(count: number, time: number): this {
    return this.add(BEEP).add([count, time]);
  }

  clear(): this {
    // A copy, so that later pushes don't reach the shared constant.
    this.queue = [...HARDWARE.HW_INIT];
    return this;
  }

  /** All bytes so far; the builder goes on after it. */
  buffer(): Uint8Array<ArrayBuffer> {
    return Uint8Array.from(this.queue);
  }
}
