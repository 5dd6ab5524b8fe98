import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { lxkd_loginStorgeName } from '@/core/constants';
import { storage } from '@/core/storage';
import { getCpList2, synch_insertData } from '@/offline_store';
import { sampleRows } from '../importSample';

/** Of some rounds: what else the machine does makes single ones slower. */
async function quickest(keyword: string): Promise<number> {
  let time = Number.POSITIVE_INFINITY;
  for (let round = 0; round < 5; round++) {
    const started = performance.now();
    const { code, msg } = await getCpList2({ customerId: 1, keyword, page: 1, pageSize: 50 });
    if (code !== 0) throw new Error(msg);
    time = Math.min(time, performance.now() - started);
  }
  return time;
}

async function searchTime(): Promise<number> {
  await storage.set(lxkd_loginStorgeName, JSON.stringify({ companyId: 1, workerId: 1 }));
  const pageData = {
    company_goods: { pageList: sampleRows('company_goods', 20_000) },
    goods_price: { pageList: sampleRows('goods_price', 60_000) },
  };
  await synch_insertData({ pageData }, 3);
  const times: number[] = [];
  for (const keyword of ['水', '饮用水 77', '19', '溪澄', '没有的商品']) times.push(await quickest(keyword));
  return Math.max(...times);
}

/** Shows the milliseconds of the slowest of some goods searches in this browser. */
export default function Search() {
  const [text, setText] = useState('');
  useEffect(() => {
    searchTime().then(
      (time) => setText(`${time}`),
      (failure: unknown) => setText(String(failure)),
    );
  }, []);
  return text ? <Text testID="result">{text}</Text> : null;
}
