import { Page } from '../../ui';
import { FormStates } from './FormStates';
import { PickerStates } from './PickerStates';

/** The pickers at work, for development. */
export default function PickerGalleryScreen() {
  return (
    <Page>
      <PickerStates />
      <FormStates />
    </Page>
  );
}
