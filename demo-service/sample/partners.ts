import { day } from '../clock';
import { companyId } from './people';
import { randomFrom, spelled } from './random';

const shops =
  '阿娟 a juan|福万家 fu wan jia|好邻居 hao lin ju|惠民 hui min|金穗 jin sui|康乐 kang le|老街坊 lao jie fang|美佳 mei jia|鹏程 peng cheng|千禧 qian xi|瑞祥 rui xiang|三合 san he|天天鲜 tian tian xian|万顺 wan shun|喜盈门 xi ying men|兴隆 xing long|阳光 yang guang|益民 yi min|玉兰 yu lan|众诚 zhong cheng'.split(
    '|',
  );
const kinds =
  '便利店 bian li dian|超市 chao shi|生鲜超市 sheng xian chao shi|烟酒店 yan jiu dian|副食批发部 fu shi pi fa bu'.split(
    '|',
  );
/** Street, district id, district, latitude, longitude. */
const streets: [string, number, string, number, number][] = [
  ['河堤路 he di lu', 410108, '惠济区', 34.8672, 113.6169],
  ['经三路 jing san lu', 410105, '金水区', 34.7802, 113.6867],
  ['桐柏路 tong bai lu', 410102, '中原区', 34.7485, 113.6132],
  ['大学路 da xue lu', 410103, '二七区', 34.7314, 113.6401],
  ['航海路 hang hai lu', 410104, '管城回族区', 34.7221, 113.6931],
  ['花园路 hua yuan lu', 410105, '金水区', 34.7903, 113.6748],
  ['嵩山路 song shan lu', 410103, '二七区', 34.7402, 113.6298],
  ['紫荆山路 zi jing shan lu', 410104, '管城回族区', 34.7433, 113.6782],
  ['秦岭路 qin ling lu', 410102, '中原区', 34.7592, 113.5984],
  ['文化路 wen hua lu', 410105, '金水区', 34.7987, 113.6655],
];
/** The rounds of the salesmen, each through one district. */
export const visitLines = ['周一 惠济线', '周二 金水线', '周三 中原线', '周四 二七线', '周五 管城线'].map(
  (name, index) => ({ id: index + 1, name }),
);
const surnames = '王李张刘陈杨赵黄周吴徐孙马朱胡郭'.split('');
const givenNames = '娟 建国 秀英 伟 丽华 志强 桂兰 勇 淑珍 海燕 新民 国栋'.split(' ');

/** 1 types of suppliers; 2 types, 3 levels of customers. */
export const customerTypes = [
  { id: 1, companyId, type: 2, code: 'LX01', name: '零售终端', pid: 0 },
  { id: 2, companyId, type: 2, code: 'LX02', name: '连锁超市', pid: 0 },
  { id: 3, companyId, type: 2, code: 'LX03', name: '批发商', pid: 0 },
  { id: 4, companyId, type: 3, code: 'DJ01', name: 'A级客户', pid: 0 },
  { id: 5, companyId, type: 3, code: 'DJ02', name: 'B级客户', pid: 0 },
  { id: 6, companyId, type: 3, code: 'DJ03', name: 'C级客户', pid: 0 },
  { id: 7, companyId, type: 1, code: 'GL01', name: '生产厂家', pid: 0 },
  { id: 8, companyId, type: 1, code: 'GL02', name: '区域代理', pid: 0 },
];

function place(street: (typeof streets)[number], number: number) {
  const [name, countyId, county, latitude, longitude] = street;
  const shift = (steps: number) => ((number * steps) % 37) * 0.0004;
  return {
    provinceId: 410000,
    province: '河南省',
    cityId: 410100,
    city: '郑州市',
    countyId,
    county,
    address: `${name.split(' ')[0]}${number * 3 + 8}号`,
    location: `${(latitude + shift(7)).toFixed(6)},${(longitude + shift(11)).toFixed(6)}`,
  };
}

export function customers(count = 200) {
  const random = randomFrom(11);
  return Array.from({ length: count }, (_, index) => {
    const street = streets[Math.floor(index / shops.length) % streets.length] ?? streets[0];
    if (!street) throw new Error('no street');
    const shop = spelled(shops[index % shops.length] ?? '', random.of(kinds));
    const branch = spelled(street[0], '店 dian');
    const at = place(street, index + 1);
    return {
      id: index + 1,
      companyId,
      onlineId: index % 9 === 0 ? 1000 + index : 0,
      name: `${shop.name}（${branch.name}）`,
      pinyin: shop.pinyin + branch.pinyin,
      pyjc: shop.pyjc + branch.pyjc,
      type: 3,
      code: `KH${String(index + 1).padStart(5, '0')}`,
      contactor: random.of(surnames) + random.of(givenNames),
      phone: `139${String(10000000 + index * 7919).slice(-8)}`,
      ...at,
      // Some were never found on the map, and some belong to no salesman's round.
      location: index % 10 === 6 ? '' : at.location,
      visitLineId:
        index % 4 === 3
          ? 0
          : (visitLines.find(({ name }) => at.county.startsWith(name.slice(3, 5)))?.id ?? 0),
      customerTypeId: random.whole(1, 3),
      customerLevelId: random.whole(4, 6),
      /** 1 先款后货 (only of customers with a fund), 2 货到付款, 3 账期, 4 销结. */
      settlement: index % 12 === 9 ? 1 : random.whole(2, 4),
      /** Salesman: the workers 2, 5 and 6 share the customers. */
      workerId: [2, 2, 5, 6][index % 4] ?? 2,
      departId: (index % 2) + 1,
      valid: 1,
      note: index % 12 === 0 ? '下午两点后收货' : '',
      img: `/customers/${index + 1}.svg`,
      createdTime: `${day(-380 + (index % 300))} 10:20:00`,
    };
  });
}

/** A customer's fund (money) or debt, his fee balance (cost), pre-receipts and the cap of fee deduction in percent. */
export function customerAccounts(count = 200) {
  const random = randomFrom(23);
  return Array.from({ length: count }, (_, index) => {
    const money = index % 3 === 0 ? random.money(700, 6500) : 0;
    const debt = index % 4 === 1 ? random.money(300, 12000) : 0;
    return {
      id: index + 1,
      companyId,
      customerId: index + 1,
      money,
      debt: money ? 0 : debt,
      cost: index % 5 === 0 ? random.money(50, 900) : 0,
      costRatio: 20,
      orientPayment: 0,
      status: 1,
    };
  });
}

/** What single customers pay for the smallest unit; all others pay the wholesale price. */
export const customerPrices = [{ id: 1, companyId, customerId: 2, goodsId: 4, unit: '袋', price: 4 }];

const makers =
  '溪澄饮品 xi cheng yin pin|禾牧里乳业 he mu li ru ye|陶巷调味品 tao xiang tiao wei pin|豆野食品 dou ye shi pin|麦原粮油 mai yuan liang you|雪坡冷饮 xue po leng yin|果屿食品 guo yu shi pin|净朗日化 jing lang ri hua|茶陌饮料 cha mo yin liao|谷语烘焙 gu yu hong bei|海汐水产 hai xi shui chan|乐町糖果 le ting tang guo'.split(
    '|',
  );

export function suppliers() {
  const random = randomFrom(31);
  return makers.map((maker, index) => {
    const street = streets[index % streets.length] ?? streets[0];
    if (!street) throw new Error('no street');
    const { name, pinyin, pyjc } = spelled(maker, '有限公司 you xian gong si');
    return {
      id: index + 1,
      companyId,
      onlineId: index < 6 ? 2000 + index : 0,
      name,
      pinyin,
      pyjc,
      code: `GHS${String(index + 1).padStart(4, '0')}`,
      contactor: random.of(surnames) + random.of(givenNames),
      phone: `137${String(20000000 + index * 104729).slice(-8)}`,
      ...place(street, index + 40),
      supplierTypeId: 7,
      supplierTypeName: '生产厂家',
      settlement: random.whole(1, 3),
      workerId: 1,
      worker: '陈立国',
      valid: 1,
      note: '',
      /** What we owe him, and his fee balance with us. */
      money: random.money(0, 30000),
      cost: index % 2 ? random.money(0, 3000) : 0,
      createdTime: `${day(-390)} 08:30:00`,
    };
  });
}
