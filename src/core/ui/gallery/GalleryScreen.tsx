import { useState } from 'react';
import { BottomBar } from '../BottomBar';
import { Button } from '../Button';
import { toast } from '../overlay/toast';
import { Page } from '../Page';
import { OfflineStrip } from '../states/OfflineStrip';
import { ButtonStates } from './ButtonStates';
import { ChoiceStates } from './ChoiceStates';
import { FieldStates } from './FieldStates';
import { MenuIcons } from './MenuIcons';
import { Messages } from './Messages';
import { PageStates } from './PageStates';
import { Pickers } from './Pickers';

/** Every control in its states, for development. */
export default function GalleryScreen() {
  const [saving, setSaving] = useState(false);
  const save = () => {
    setSaving(true);
    setTimeout(() => {
      setSaving(false);
      toast.success('保存成功！');
    }, 1500);
  };
  return (
    <Page
      banner={<OfflineStrip />}
      footer={
        <BottomBar>
          <Button kind="quiet" title="上一步" onPress={() => toast.info('上一步')} />
          <Button title="完成" busy={saving} onPress={save} />
        </BottomBar>
      }
    >
      <ButtonStates />
      <FieldStates />
      <ChoiceStates />
      <Messages />
      <PageStates />
      <Pickers />
      <MenuIcons />
    </Page>
  );
}
