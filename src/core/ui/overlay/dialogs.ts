import type { LucideIcon } from 'lucide-react-native';
import { createStore } from '../store';
import { refusedSilently } from './toast';

export interface DialogButton {
  text: string;
  bold?: boolean;
  danger?: boolean;
  onPress?: () => void;
}

export interface AlertQuestion {
  title?: string;
  text?: string;
  buttons?: readonly DialogButton[];
  /** What the back key does. Without it, back answers with a button that has nothing to do. */
  onDismiss?: () => void;
  /** A long message scrolls in its own box. */
  scroll?: boolean;
}

export interface ActionChoice {
  title?: string;
  actions: readonly { text: string; danger?: boolean; icon?: LucideIcon }[];
  cancel?: string;
}

type Asked =
  | { kind: 'alert'; question: AlertQuestion & { buttons: readonly DialogButton[] } }
  | { kind: 'actions'; choice: ActionChoice; answer: (index: number) => void };

export type Dialog = Asked & { id: number };

/** The first one is shown; the others wait for its answer. */
export const dialogs = createStore<readonly Dialog[]>([]);

let lastId = 0;

function ask(asked: Asked): Dialog {
  lastId += 1;
  const dialog = { ...asked, id: lastId };
  dialogs.set([...dialogs.get(), dialog]);
  return dialog;
}

/** Takes the dialog away before its answer acts, so that the answer can ask the next question. */
export function closeDialog(dialog: Dialog, act?: () => void): void {
  if (!dialogs.get().includes(dialog)) return;
  dialogs.set(dialogs.get().filter((other) => other !== dialog));
  act?.();
}

/** What the back key or Escape does; nothing when every answer has consequences. */
export function dismissDialog(dialog: Dialog): void {
  if (dialog.kind === 'actions') {
    closeDialog(dialog, () => dialog.answer(-1));
    return;
  }
  const { buttons, onDismiss } = dialog.question;
  const harmless = buttons.length === 1 ? buttons[0] : buttons.find((button) => !button.onPress);
  if (onDismiss) closeDialog(dialog, onDismiss);
  else if (harmless) closeDialog(dialog, harmless.onPress);
}

/**
 * The answer that changes nothing always stands at the right, where a thumb presses out of habit. Without a bold answer
 * the step forward becomes bold, or the way back where something would be lost.
 */
function arranged(buttons: readonly DialogButton[]): readonly DialogButton[] {
  const steps = buttons.filter((button) => button.onPress);
  const all = [...steps, ...buttons.filter((button) => !button.onPress)];
  if (all.some((button) => button.bold)) return all;
  const loss = all.some((button) => button.danger);
  const chosen = loss ? all.filter((button) => !button.danger).at(-1) : (steps.at(-1) ?? all.at(-1));
  return all.map((button) => (button === chosen ? { ...button, bold: true } : button));
}

/** Shows a question with its answers, one question at a time. What is aborted is taken back unanswered. */
export function alertBox({ buttons, ...question }: AlertQuestion, signal?: AbortSignal): void {
  const answers = buttons?.length ? buttons : [{ text: '确定' }];
  const dialog = ask({ kind: 'alert', question: { ...question, buttons: arranged(answers) } });
  signal?.addEventListener('abort', () => closeDialog(dialog));
}

export interface ConfirmQuestion {
  title?: string;
  text: string;
  ok?: string;
  cancel?: string;
  /** Something is lost by 确定: the way back is then the bold answer. */
  danger?: boolean;
  /** Where 取消 is the answer that loses something, such as a draft. It then leaves the right side to 确定. */
  safe?: 'ok' | 'cancel';
  /** Either answer has consequences: the back key gives none. */
  needsAnswer?: boolean;
}

export function confirm(
  {
    title,
    text,
    ok = '确定',
    cancel = '取消',
    danger = false,
    safe = 'cancel',
    needsAnswer = false,
  }: ConfirmQuestion,
  signal?: AbortSignal,
): Promise<boolean> {
  return new Promise((resolve) => {
    const yes = { text: ok, danger, bold: !danger, onPress: () => resolve(true) };
    const no = { text: cancel, bold: danger, onPress: () => resolve(false) };
    const onDismiss = needsAnswer ? undefined : no.onPress;
    alertBox({ title, text, buttons: safe === 'ok' ? [no, yes] : [yes, no], onDismiss }, signal);
  });
}

export function confirmDelete(text = '确定删除吗？', title?: string): Promise<boolean> {
  return confirm({ title, text, danger: true });
}

/** Resolves with the index of the chosen action, -1 when cancelled. */
export function actionSheet(choice: ActionChoice): Promise<number> {
  return new Promise((answer) => ask({ kind: 'actions', choice, answer }));
}

/** For service messages too long for a plain alert. */
export const ScrollableAlert = {
  alert(title?: string, text?: string, buttons?: readonly DialogButton[]): void {
    alertBox({ title, text: text || refusedSilently, buttons, scroll: true });
  },
};

export const scrollableAlert = ScrollableAlert.alert;
