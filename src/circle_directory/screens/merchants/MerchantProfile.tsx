import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { ImageThumbView } from '@/core/pickers';
import { Facts, Group, Page, space, Txt } from '@/core/ui';
import { type MerchantInfo, merchantKinds } from '../../rules/merchant';
import { carrierTypes } from '../../rules/merchantForm';
import { criteriaOf } from '../../rules/rating';
import type { ProfileFacts } from './profileFacts';
import { Stars } from './Stars';

const { store, carrier } = merchantKinds;

function pictureOf({ type = 0, subType, gatePhotoImg, drivingLicenceFile }: MerchantInfo) {
  if (type === carrier && subType === carrierTypes.vehicle)
    return { caption: '行驶证:', url: drivingLicenceFile?.url };
  return { caption: type < store ? '门头照：' : '企业照片：', url: gatePhotoImg?.url };
}

/** What is published about a merchant. */
export function MerchantProfile({ id, facts }: { id: number; facts: ProfileFacts }) {
  const record = useRecord(() => apiRequest('/business/circle/merchant/publish/detail', { id }));
  return (
    <StoredRecord record={record}>
      {(info) => {
        const { caption, url } = pictureOf(info);
        return (
          <Page>
            <View style={styles.groups}>
              <Group title={info.name} inset>
                <View style={styles.facts}>
                  <Facts lines={facts(info)} />
                  {url ? (
                    <>
                      <Txt size={14} color="ink2">
                        {caption}
                      </Txt>
                      <ImageThumbView url={url} height={60} />
                    </>
                  ) : null}
                </View>
              </Group>
              <Group inset>
                <View style={styles.facts}>
                  {criteriaOf(info.type).map(({ name, field }) => (
                    // The one of a carrier is his overall score.
                    <Stars
                      key={name}
                      label={name}
                      value={Number((info.type === carrier ? info.score : info[field]) ?? 0)}
                    />
                  ))}
                  <Facts lines={[[['描述：', info.note]], [['备注：', info.comment]]]} />
                </View>
              </Group>
            </View>
          </Page>
        );
      }}
    </StoredRecord>
  );
}

const styles = StyleSheet.create({ groups: { gap: space.m }, facts: { gap: space.s } });
