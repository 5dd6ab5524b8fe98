/*
 * Lets the user pick a carrier from a looked-up list and shows the phone and contact person of the
 * one picked. The choice is not held here: it comes in as `carrier` and goes out through `onPick`,
 * so the rows change only when the parent passes the new carrier back.
 */
import { StyleSheet, View } from 'react-native';
import type { Ask } from '@/core/api';
import { mapChoices } from '@/core/choices';
import { useLookups } from '@/core/forms';
import { Facts, PickerCell, space } from '@/core/ui';
import type { Carrier } from '../../rules/shipment';

const wanted = { carriers: (ask: Ask) => ask('/common/logistics/company/list', {}) };

/** Who carries the goods, and how he is reached. */
export function CarrierRows({ carrier, onPick }: { carrier?: Carrier; onPick: (carrier: Carrier) => void }) {
  const { lists } = useLookups(wanted);
  return (
    <>
      <PickerCell
        required
        label="选择物流"
        options={mapChoices(lists.carriers, ({ id, name }) => ({ value: id, label: name }))}
        value={carrier?.id}
        onPick={(id) => {
          // The picker hands back an id, while the parent needs the whole record, because the
          // contact lines read its phone and contact person. An id that is not in the list picks
          // nothing.
          const chosen = lists.carriers.find((one) => one.id === id);
          if (chosen) onPick(chosen);
        }}
      />
      {carrier && (
        <View style={styles.contact}>
          <Facts
            lines={[
              [
                ['物流电话：', carrier.phone],
                ['联系人：', carrier.contactor],
              ],
            ]}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ contact: { paddingHorizontal: space.l, paddingVertical: space.m } });
