import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSend } from '@/core/forms';
import { trimSpace } from '@/core/numbers';
import { Button, Facts, FieldScroll, Group, SearchBar, Sheet, toast } from '@/core/ui';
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
  const [asking, setAsking] = useState<number>();
  const begin = useNewest();
  const search = async () => {
    const wanted = trimSpace(keyword);
    if (!wanted) return toast.fail('请输入完整的手机号或者供货商名称！');
    const isNewest = begin();
    const {
      code,
      item,
      msg = '',
    } = await apiRequest('/business/circle/supplier/query/company/for/supplier', { keyword: wanted });
    if (!isNewest()) return;
    setCandidates(code === 0 ? (item ?? []) : []);
    if (code !== 0) toast.info(msg);
  };
  const { send, busy } = useSend<number>({
    // The id is the other company's: a second request is a new one.
    send: (post, id) => post('/business/circle/supplier/add', { id }, true),
    taken: () => toast.success('已发送请求,请等待对方同意！'),
  });
  return (
    <>
      <SearchBar
        value={keyword}
        onChange={setKeyword}
        onSearch={search}
        placeholder="请输入完整手机号搜索入驻平台商户"
      />
      <FieldScroll>
        {candidates.map(({ id, name, contactor, phone, address }) => (
          <Group key={id} inset>
            <Facts
              size={15}
              lines={[
                [['企业名称：', name]],
                [
                  ['联系人：', contactor],
                  ['联系电话：', phone],
                ],
                [['地址：', address]],
                [['添加为我的供货商：']],
              ]}
            />
            <Button
              title="添加"
              label={`添加 ${name}`}
              busy={busy && asking === id}
              onPress={() => {
                setAsking(id);
                void send(id);
              }}
            />
          </Group>
        ))}
      </FieldScroll>
    </>
  );
}
