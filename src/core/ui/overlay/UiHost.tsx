import { StyleSheet, View } from 'react-native';
import { ofOneUser } from '../../storage/ofOneUser';
import { keepScansFromButtons } from '../scannedKeys';
import { FaultBoundary } from '../states/FaultBoundary';
import { ActionSheet } from './ActionSheet';
import { AlertDialog } from './AlertDialog';
import { giveBrowserBackToLayers } from './browserBack';
import { closeDialog, dialogs, dismissDialog } from './dialogs';
import { FirstTaps } from './FirstTaps';
import { useLayerCount } from './layers';
import { closeSheet, openSheets } from './openSheet';
import { systemView } from './systemView';
import { ToastView } from './ToastView';
import { toast, toasts } from './toast';

// Before the navigation writes its first entry into the browser's history.
giveBrowserBackToLayers();
keepScansFromButtons();

// An open sheet would be saved in the name of whoever signs in under it.
ofOneUser(() => {
  openSheets.set([]);
  dialogs.set([]);
  toasts.set({ loading: [] });
});

/** Shows what toast, alertBox, confirm, actionSheet and openSheet ask for. Mounted once, last in the root. */
export function UiHost() {
  const dialog = dialogs.use()[0];
  const sheets = openSheets.use();
  const bare = useLayerCount() === 0;
  const away = systemView.use() !== undefined;
  return (
    <>
      <FirstTaps />
      {bare && <ToastView />}
      {/* A touch that gets here tells that the system's view is gone, though its answer is still on the way. */}
      {away && (
        <View
          collapsable={false}
          style={StyleSheet.absoluteFill}
          onTouchStart={() => systemView.set(undefined)}
        />
      )}
      {sheets.map(({ id, render }) => (
        <FaultBoundary
          key={id}
          instead={() => null}
          onFault={() => {
            closeSheet(id);
            toast.fail('出错！');
          }}
        >
          {render(() => closeSheet(id))}
        </FaultBoundary>
      ))}
      {dialog?.kind === 'alert' && (
        <AlertDialog
          key={dialog.id}
          question={dialog.question}
          onAnswer={(button) => closeDialog(dialog, button.onPress)}
          onBack={() => dismissDialog(dialog)}
        />
      )}
      {dialog?.kind === 'actions' && (
        <ActionSheet
          key={dialog.id}
          choice={dialog.choice}
          onAnswer={(index) => closeDialog(dialog, () => dialog.answer(index))}
        />
      )}
    </>
  );
}
