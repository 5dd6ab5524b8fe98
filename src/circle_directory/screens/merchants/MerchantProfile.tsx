/*
 * Loads one merchant's published record by id and lays it out in two groups: facts with a picture,
 * then stars with notes. The view passed in decides which facts and which picture the first group
 * shows, so the same component serves followers and the publisher. The second group depends on the
 * record's type alone.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { ImageThumbView } from '@/core/pickers';
import { Facts, Group, Page, space, Txt } from '@/core/ui';
import { merchantKinds } from '../../rules/merchant';
import { criteriaOf } from '../../rules/rating';
import type { ProfileView } from './profileViews';
import { Stars } from './Stars';

/** What is published about a merchant. */
export function MerchantProfile({ id, view }: { id: number; view: ProfileView }) {
  const record = useRecord(async () => {
    const { code, msg, item } = await apiRequest('/business/circle/merchant/publish/detail', { id });
    // The service's own message wins; the fixed text is used when `msg` is empty or missing.
    return { code, msg: msg || '详情获取出错！', item };
  });
  // The function inside receives the loaded record, so nothing in it has to deal with a record
  // that is still on its way.
  return (
    <StoredRecord record={record}>
      {(info) => {
        // A caption is not enough to show anything: without a picture that has a url, both the
        // caption and the thumbnail are left out. A missing rating further down counts as 0 and
        // shows five unfilled stars.
        const { caption, picture } = view.picture(info);
        return (
          <Page>
            <View style={styles.groups}>
              <Group title={info.name} inset>
                <View style={styles.facts}>
                  <Facts lines={view.facts(info)} />
                  {picture?.url ? (
                    <>
                      <Txt size={14} color="ink2">
                        {caption}
                      </Txt>
                      <ImageThumbView url={picture.url} height={60} />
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
                      value={Number((info.type === merchantKinds.carrier ? info.score : info[field]) ?? 0)}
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
