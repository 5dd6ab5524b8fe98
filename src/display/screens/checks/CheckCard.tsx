/*
 * Shows one display's check with its facts, watermark and photos, and decides whether photos may
 * be added or deleted at this moment. Stored photos and those still waiting are counted together.
 * The card tests the conditions itself and then leaves the taking and deleting to its parent
 * through onPhotograph and onDelete.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getTypeName, zdcljcTP, zdclywjsTP, zdclzdjsTP } from '@/core/dictionaries';
import { FileStrip, UnsentPhotos, type WaitingPhoto } from '@/core/pickers';
import { Cell, colors, Facts, Group, Status, type StatusKind, space, Txt, toast } from '@/core/ui';
import { type DisplayPhoto, isUnpaid, shownPhotos, typeName } from '../../rules/agreements/agreement';
import {
  hintOf,
  maxPhotos,
  photographable,
  photoProblem,
  type TerminalDisplayCheck,
  withinSpan,
} from '../../rules/checks/check';
import { CameraCell } from './CameraCell';
import { useWatermark, WatermarkField } from './WatermarkField';

interface Props {
  check: TerminalDisplayCheck;
  /** Photos on their way to the service. */
  waiting: readonly WaitingPhoto[];
  /** Offers what the user may do; nothing where he may do nothing. */
  onOperate?: () => void;
  onPhotograph: () => void;
  onDelete: (photo: DisplayPhoto) => void;
}

/**
 * Indexed by status; 2 gives 'done' and 3 gives 'warning'.
 */
const stateKinds: readonly StatusKind[] = ['waiting', 'audit', 'done', 'warning'];

/** This month's check of one display. */
export function CheckCard({ check, waiting, onOperate, onPhotograph, onDelete }: Props) {
  // A check without a status counts as 0, so it appears as 'waiting' and not as settled.
  const { status = 0, displayStyle, displayType, cost, brandName, startDate, endDate } = check;
  const photos = shownPhotos(check.pictures);
  // Waiting photos take up room too. With 5 stored and 2 waiting the count is 7, and that number
  // is held against maxPhotos.
  const count = photos.length + waiting.length;
  const open = photographable(check);
  // Statuses above 1 bring the settlement lines. The line of the store also needs a paid display,
  // so an unpaid one with status 2 shows just 业务结算.
  const settled = status > 1;
  const watermark = useWatermark(check);
  const photograph = async () => {
    // The time is taken at the tap, since a card can stay on screen for long. The number of
    // waiting photos goes along because they are not yet among the check's pictures. Only when no
    // problem is found does the watermark get its turn, and onPhotograph runs only if ready
    // agrees.
    const problem = photoProblem(check, new Date(), waiting.length);
    if (problem) toast.fail(problem, 1000);
    else if (await watermark.ready()) onPhotograph();
  };
  const remove = (photo: DisplayPhoto) => {
    // The span is tested at the moment of the tap, not when the card was drawn.
    if (withinSpan(check, new Date())) onDelete(photo);
    else toast.fail('不在陈列时间内的陈列不能操作！', 1000);
  };
  // Without onOperate the upper part is no button and can't be pressed, and hintOf is told so. The
  // camera row and the deletion of photos depend on photographable; where it doesn't hold, a plain
  // row gives the count and the strip gets no onDelete.
  return (
    <Group>
      <Pressable
        role={onOperate && 'button'}
        disabled={!onOperate}
        onPress={onOperate}
        style={({ pressed }) => [styles.facts, pressed && styles.pressed]}
      >
        <View style={styles.head}>
          <Txt size={16} bold lines={2} style={styles.name}>
            {displayStyle}
          </Txt>
          <Status kind={stateKinds[status] ?? 'draft'} text={getTypeName(zdcljcTP, status)} />
        </View>
        <Txt size={14} color="out">
          {hintOf(check, onOperate !== undefined)}
        </Txt>
        <Facts
          lines={[
            [
              settled && !isUnpaid(check) && ['终端结算：', getTypeName(zdclzdjsTP, check.financialStatus)],
              settled && ['业务结算：', getTypeName(zdclywjsTP, check.excitationFinancialStatus)],
            ],
            [['陈列时间：', `${startDate ?? ''}~~${endDate ?? ''}`]],
            [
              ['陈列属性：', typeName(displayType)],
              ['陈列费用：', `${cost ?? 0}元/月`],
            ],
            [['陈列品牌：', brandName]],
          ]}
        />
      </Pressable>
      <WatermarkField check={check} watermark={watermark} unsent={waiting.length} />
      {open ? (
        <CameraCell label="陈列拍照" count={count} full={count >= maxPhotos} onPress={photograph} />
      ) : (
        <Cell label="陈列照片" value={`${count}张`} />
      )}
      <FileStrip inset files={photos} waiting={waiting} asks={false} onDelete={open ? remove : undefined} />
      <UnsentPhotos photos={waiting} />
    </Group>
  );
}

const styles = StyleSheet.create({
  facts: { padding: space.l, gap: 3 },
  pressed: { backgroundColor: colors.field },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m },
  name: { flex: 1 },
});
