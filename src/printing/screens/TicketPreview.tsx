import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { G, Text } from 'react-native-svg';
import { colors, space } from '@/core/ui';
import { type PaperLine, readPaper } from '../rules/escpos/readPaper';

interface Props {
  bytes: Uint8Array;
  /** Characters of one printed line. */
  width: number;
}

/** Points of one character column; wide paper is drawn smaller until it fits the window. */
const usualColumn = 7.5;
const besidePaper = 2 * (space.m + space.l);

// In the drawing a Chinese character is a square of 20, a letter half of one, and a line 30 high.
const letter = 10;
const lineHeight = 30;
const baseline = 22;

const monospace = Platform.select({
  ios: 'Menlo',
  android: 'monospace',
  default: '"Courier New", Menlo, "DejaVu Sans Mono", monospace',
});

/** Texts of one width, letters or Chinese characters, each with the column where it starts. */
function piecesOf(text: string) {
  let start = 0;
  return Array.from(text.matchAll(/ +|[!-~]+|[^ -~]+/g), ([piece]) => {
    const letters = piece <= '\x7f';
    const columns = piece.length * (letters ? 1 : 2);
    start += columns;
    return { piece, letters, columns, start: start - columns };
  });
}

/** The ticket as the printer would print it. */
export function TicketPreview({ bytes, width }: Props) {
  const window = useWindowDimensions();
  const column = Math.min(usualColumn, (window.width - besidePaper) / width);
  const paper = readPaper(bytes, width);
  let height = 0;
  const lines = paper.map((line) => {
    const top = height;
    height += line.tall * lineHeight;
    return { line, top };
  });
  return (
    <View role="img" aria-label={paper.map(({ text }) => text).join('\n')} style={styles.paper}>
      <Svg
        width={width * column}
        height={(height * column) / letter}
        viewBox={`0 0 ${width * letter} ${height}`}
      >
        {lines.map(({ line, top }) => (
          <Line key={top} line={line} width={width} top={top} />
        ))}
      </Svg>
    </View>
  );
}

function Line({ line, width, top }: { line: PaperLine; width: number; top: number }) {
  const pieces = piecesOf(line.text);
  const last = pieces.at(-1);
  const free = width - (last ? last.start + last.columns : 0) * line.wide;
  const left = { left: 0, center: free / 2, right: free }[line.align] * letter;
  return (
    <G transform={`translate(${left} ${top}) scale(${line.wide} ${line.tall})`}>
      {pieces
        .filter(({ piece }) => piece.trim())
        .map(({ piece, letters, columns, start }) => (
          <Text
            key={start}
            x={start * letter}
            y={baseline}
            fill={colors.ink}
            fontSize={letters ? 17 : 20}
            fontFamily={letters ? monospace : undefined}
            // Columns stand still whatever font the device has.
            textLength={columns * letter}
            lengthAdjust="spacingAndGlyphs"
          >
            {piece}
          </Text>
        ))}
    </G>
  );
}

const styles = StyleSheet.create({
  paper: { alignSelf: 'center', padding: space.l, backgroundColor: colors.group },
});
