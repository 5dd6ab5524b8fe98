/*
 * Searches the platform's companies by phone or name and sends a found one a request to become a
 * supplier. Candidates owns the keyword and the results, and draws a card for each company found.
 * Every card has a submission of its own, so a request under way keeps just that card's button
 * busy. Adding does not close the sheet or change the results, so several companies can be asked
 * in a row.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { trimSpace } from '@/core/numbers';
import { Button, Cell, colors, Facts, FieldScroll, Group, SearchBar, Sheet, space, toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { SupplierCandidate } from '../../rules/supplier';

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Looks a company of the platform up and asks it to become a supplier. */
export function AddSupplierSheet({ visible, onClose }: Props) {
  return (
    <Sheet visible={visible} title="添加供货商" height={0.8} closeWith="返回" onClose={onClose}>
      <Candidates />
    </Sheet>
  );
}

function Candidates() {
  const [keyword, setKeyword] = useState('');
  const [candidates, setCandidates] = useState<readonly SupplierCandidate[]>([]);
  const begin = useNewest();
  const search = async () => {
    // Spaces around the keyword are dropped before the check, so a keyword of blanks alone counts
    // as empty and is not sent.
    const wanted = trimSpace(keyword);
    if (!wanted) return toast.fail('请输入完整的手机号或者供货商名称！');
    // Taken before the request goes out, so that a later search can outdate this one while it is
    // still waiting.
    const isNewest = begin();
    const searched = toast.loading();
    const {
      code,
      item,
      msg = '',
    } = await apiRequest('/business/circle/supplier/query/company/for/supplier', { keyword: wanted });
    // Comes before the check for the newest search: an outdated one must still take down the
    // loading sign that it put up.
    searched();
    // Answers can arrive in another order than the searches were made; a late one is dropped so
    // that it does not replace newer results.
    if (!isNewest()) return;
    // A failed search empties the list as well, so no companies from an earlier keyword stand
    // under the new one.
    setCandidates(code === 0 ? (item ?? []) : []);
    if (code !== 0) toast.info(msg);
  };
  return (
    <>
      <SearchBar
        value={keyword}
        onChange={setKeyword}
        onSearch={search}
        placeholder="请输入完整手机号搜索入驻平台商户"
      />
      <FieldScroll style={styles.ground} contentStyle={styles.candidates}>
        {candidates.map((candidate) => (
          <Candidate key={candidate.id} {...candidate} />
        ))}
      </FieldScroll>
    </>
  );
}

function Candidate({ id, name, contactor, phone, address }: SupplierCandidate) {
  const { submit, busy } = useSubmit({
    // The id is the other company's: a second request is a new one.
    send: (post) => post('/business/circle/supplier/add', { id }, true),
    on: { 0: () => toast.success('已发送请求,请等待对方同意！') },
  });
  return (
    <Group>
      <View style={styles.facts}>
        <Facts
          size={15}
          lines={[
            [['企业名称：', name]],
            [['联系人：', contactor]],
            [['联系电话：', phone]],
            [['地址：', address]],
          ]}
        />
      </View>
      <Cell
        label="添加为我的供货商："
        right={<Button small title="添加" label={`添加 ${name}`} busy={busy} onPress={submit} />}
      />
    </Group>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.ground },
  candidates: { padding: space.m },
  facts: { padding: space.l, paddingBottom: 0 },
});
