import { day } from '../clock';
import { suppliers } from './partners';
import { companyId } from './people';
import { barcode, randomFrom, spelled } from './random';

interface Kind {
  category: string;
  brands: string[];
  products: string[];
  flavours: string[];
  /** norms; the unit names from the smallest; how many of the smallest each holds; price of the smallest. */
  packs: [norms: string, units: string, values: number[], price: number][];
  /** Days that the goods keep. */
  days: number;
}

const kinds: Kind[] = [
  {
    category: '饮料',
    brands: ['溪澄 xi cheng', '茶陌 cha mo', '雪坡 xue po'],
    products: [
      '天然饮用水 tian ran yin yong shui',
      '冰红茶 bing hong cha',
      '茉莉绿茶 mo li lv cha',
      '苏打水 su da shui',
      '果汁饮料 guo zhi yin liao',
    ],
    flavours: ['', '柠檬味 ning meng wei', '蜜桃味 mi tao wei', '无糖 wu tang'],
    packs: [
      ['550ml×24', '瓶 箱', [1, 24], 1.5],
      ['1.5L×12', '瓶 提 箱', [1, 6, 12], 3.5],
      ['330ml×24', '罐 提 箱', [1, 6, 24], 2.2],
    ],
    days: 365,
  },
  {
    category: '乳品',
    brands: ['禾牧里 he mu li', '雪坡 xue po'],
    products: [
      '纯牛奶 chun niu nai',
      '酸奶 suan nai',
      '早餐奶 zao can nai',
      '乳酸菌饮品 ru suan jun yin pin',
    ],
    flavours: ['', '高钙 gao gai', '草莓味 cao mei wei', '原味 yuan wei'],
    packs: [
      ['250ml×12', '盒 箱', [1, 12], 4.5],
      ['200ml×24', '盒 提 箱', [1, 12, 24], 3.2],
      ['950ml×6', '瓶 箱', [1, 6], 12.8],
    ],
    days: 180,
  },
  {
    category: '调味品',
    brands: ['陶巷 tao xiang', '海汐 hai xi'],
    products: [
      '酿造酱油 niang zao jiang you',
      '香醋 xiang cu',
      '料酒 liao jiu',
      '蚝油 hao you',
      '黄豆酱 huang dou jiang',
    ],
    flavours: ['', '特级鲜 te ji xian', '零添加 ling tian jia', '老坛 lao tan'],
    packs: [
      ['500ml×12', '瓶 箱', [1, 12], 8.8],
      ['1.28L×6', '桶 箱', [1, 6], 16.5],
      ['230g×24', '瓶 盒 箱', [1, 6, 24], 5.6],
    ],
    days: 540,
  },
  {
    category: '休闲食品',
    brands: ['豆野 dou ye', '果屿 guo yu', '乐町 le ting'],
    products: [
      '香脆花生 xiang cui hua sheng',
      '薯片 shu pian',
      '葵花籽 kui hua zi',
      '芒果干 mang guo gan',
      '牛奶糖 niu nai tang',
    ],
    flavours: ['', '五香味 wu xiang wei', '麻辣味 ma la wei', '海苔味 hai tai wei'],
    packs: [
      ['120g×30', '袋 箱', [1, 30], 4.2],
      ['70g×40', '袋 盒 箱', [1, 10, 40], 3.5],
      ['500g×10', '袋 箱', [1, 10], 15.9],
    ],
    days: 270,
  },
  {
    category: '米面',
    brands: ['麦原 mai yuan', '谷语 gu yu'],
    products: [
      '小麦粉 xiao mai fen',
      '东北大米 dong bei da mi',
      '糯米 nuo mi',
      '小米 xiao mi',
      '玉米面 yu mi mian',
    ],
    flavours: ['', '家庭装 jia ting zhuang', '精选 jing xuan', '一级 yi ji'],
    packs: [
      ['5kg×4', '袋 件', [1, 4], 32],
      ['2.5kg×8', '袋 件', [1, 8], 17.5],
      ['800g×15', '包 捆 件', [1, 5, 15], 6.9],
    ],
    days: 365,
  },
  {
    category: '食用油',
    brands: ['麦原 mai yuan', '陶巷 tao xiang'],
    products: ['花生油 hua sheng you', '玉米油 yu mi you', '大豆油 da dou you', '菜籽油 cai zi you'],
    flavours: ['', '压榨一级 ya zha yi ji', '家庭装 jia ting zhuang', '浓香 nong xiang'],
    packs: [
      ['5L×4', '桶 箱', [1, 4], 69.9],
      ['1.8L×6', '桶 箱', [1, 6], 29.9],
      ['900ml×12', '瓶 箱', [1, 12], 15.8],
    ],
    days: 540,
  },
  {
    category: '洗涤用品',
    brands: ['净朗 jing lang', '白榆 bai yu'],
    products: ['洗衣液 xi yi ye', '洗洁精 xi jie jing', '洗手液 xi shou ye', '柔顺剂 rou shun ji'],
    flavours: ['', '薰衣草香 xun yi cao xiang', '茶香 cha xiang', '柠檬香 ning meng xiang'],
    packs: [
      ['2kg×6', '瓶 箱', [1, 6], 19.9],
      ['500g×24', '瓶 提 箱', [1, 6, 24], 8.8],
      ['1kg×12', '袋 箱', [1, 12], 9.9],
    ],
    days: 1095,
  },
  {
    category: '纸品',
    brands: ['白榆 bai yu', '净朗 jing lang'],
    products: ['抽纸 chou zhi', '手帕纸 shou pa zhi', '厨房纸 chu fang zhi', '湿巾 shi jin'],
    flavours: ['', '无香 wu xiang', '加厚 jia hou', '婴儿专用 ying er zhuan yong'],
    packs: [
      ['100抽×24', '包 提 箱', [1, 6, 24], 3.9],
      ['80抽×30', '包 箱', [1, 30], 2.8],
    ],
    days: 1095,
  },
];

const editions = ['', '经典 jing dian', '新包装 xin bao zhuang', '礼盒 li he', '尝鲜 chang xian'];

export const priceTypes = [
  { id: 1, companyId, code: 'PFJ', name: '批发价', ratio: 100 },
  { id: 2, companyId, code: 'LSJ', name: '零售价', ratio: 125 },
  { id: 3, companyId, code: 'CBJ', name: '成本价', ratio: 80 },
];

export const warehouses = [
  {
    id: 1,
    companyId,
    code: 'CK01',
    name: '主仓库',
    chargerId: 3,
    chargerName: '王建军',
    status: 1,
    major: 1,
    moving: 0,
  },
  {
    id: 2,
    companyId,
    code: 'CK02',
    name: '北环分仓',
    chargerId: 3,
    chargerName: '王建军',
    status: 1,
    major: 0,
    moving: 0,
  },
  {
    id: 3,
    companyId,
    code: 'CK03',
    name: '豫A·车载仓',
    chargerId: 7,
    chargerName: '孙磊',
    status: 1,
    major: 0,
    moving: 1,
  },
].map((warehouse) => ({ ...warehouse, phone: '13800000003', address: '郑州市惠济区江山路128号', note: '' }));

const groups: [name: string, categories: string[]][] = [
  ['食品饮料', ['饮料', '乳品', '休闲食品']],
  ['粮油调味', ['调味品', '米面', '食用油']],
  ['日用百货', ['洗涤用品', '纸品']],
];

/** Two levels; a goods item hangs on the second, whose ids follow the order of the kinds. */
export const categories = () =>
  groups.flatMap(([group, names], index) => {
    const parent = { id: 101 + index, companyId, name: group, pid: 0, lvl: 1, ordring: index + 1, valid: 1 };
    const children = names.map((name, position) => ({
      ...parent,
      id: kinds.findIndex((kind) => kind.category === name) + 1,
      name,
      pid: parent.id,
      lvl: 2,
      ordring: position + 1,
    }));
    return [parent, ...children];
  });

export const brands = () =>
  [...new Set(kinds.flatMap((kind) => kind.brands))].map((brand, index) => ({
    id: index + 1,
    companyId,
    ...spelled(brand),
    valid: 1,
  }));

const brandIds = new Map(brands().map(({ name, id }) => [name, id]));

const makers = suppliers();
/** Who makes a brand is named after it; the others come from anybody. */
const supplierIds = new Map(
  brands().map(({ name, id }) => [
    name,
    makers.find((maker) => maker.name.startsWith(name))?.id ?? (id % makers.length) + 1,
  ]),
);

/** Every combination once, neighbours differing: each kind has its own round through products, brands and packs. */
function article(index: number) {
  const kind = kinds[index % kinds.length] as Kind;
  let rest = Math.floor(index / kinds.length);
  const next = <T>(choices: readonly T[]): T => {
    const chosen = choices[rest % choices.length] as T;
    rest = Math.floor(rest / choices.length);
    return chosen;
  };
  const product = next(kind.products);
  const brand = next(kind.brands);
  const pack = next(kind.packs);
  const words = [next(kind.flavours), next(editions)].filter(Boolean);
  /** Past all combinations (some thousands) a number tells the goods apart. */
  const series = rest ? [`${rest + 1}号 hao`] : [];
  return { kind, brand: spelled(brand), pack, ...spelled(brand, product, ...words, ...series) };
}

/** The goods, their units from the smallest to the largest, their prices and the stock by warehouse and batch. */
export function goodsTables(count: number) {
  const random = randomFrom(47);
  const rows = Array.from({ length: count }, (_, index) => {
    const id = index + 1;
    const { kind, brand, pack, name, pinyin, pyjc } = article(index);
    const [norms, unitNames, values, price] = pack;
    const names = unitNames.split(' ');
    const units = names.map((unitName, position) => ({
      id: id * 3 - 2 + position,
      companyId,
      companyGoodsId: id,
      unitName,
      value: values[position] ?? 1,
      barcode: barcode(345_000_00 + id * 10 + position),
    }));
    const wholesale = Math.round(price * (0.9 + (index % 5) * 0.05) * 10) / 10;
    const prices = priceTypes.map((type) => ({
      id: (id - 1) * priceTypes.length + type.id,
      companyId,
      goodsId: id,
      priceTypeId: type.id,
      priceTypeCode: type.code,
      price: Math.round(wholesale * type.ratio) / 100,
      unit: names[0] ?? '',
    }));
    const batches = random.whole(index % 17 === 0 ? 0 : 1, 3);
    return {
      goods: {
        id,
        companyId,
        platGoodsId: 60_000 + id,
        code: `SP${String(id).padStart(5, '0')}`,
        type: 1,
        name,
        pinyin,
        pyjc,
        unit: names[0] ?? '',
        norms,
        packNorms: `1${names.at(-1)}=${values.at(-1)}${names[0]}`,
        categoryId: kinds.indexOf(kind) + 1,
        categoryName: kind.category,
        brandId: brandIds.get(brand.name) ?? 0,
        brandName: brand.name,
        barcode: units[0]?.barcode ?? '',
        img: `/goods/${id}.svg`,
        supplierId: supplierIds.get(brand.name) ?? 1,
        price: prices.find(({ priceTypeCode }) => priceTypeCode === 'LSJ')?.price ?? wholesale,
        days: kind.days,
        /** 1: stock is kept by batch, or by production date. */
        batch: index % 4 === 0 ? 1 : 0,
        productionTimeEnable: index % 2 === 0 ? 1 : 0,
        valid: index % 60 === 59 ? 0 : 1,
        online: 0,
        indx: id,
        producer: `${brand.name}食品有限公司`,
        note: '',
      },
      units,
      prices,
      stock: Array.from({ length: batches }, (_, batch) => ({
        id: id * 10 + batch,
        companyId,
        goodsId: id,
        warehouseId: batch === 2 ? 2 : 1,
        produceDate: index % 2 === 0 ? day(-20 - batch * 45 - (index % 30)) : '',
        batch: index % 4 === 0 ? `P${String(id).padStart(4, '0')}${batch + 1}` : '',
        /** In the smallest unit. */
        baseNumber: random.whole(1, 40) * (values.at(-1) ?? 1) + random.whole(0, 5),
      })),
    };
  });
  return {
    goods: rows.map((row) => row.goods),
    goodsUnits: rows.flatMap((row) => row.units),
    goodsPrices: rows.flatMap((row) => row.prices),
    /** As the books were opened; what moved since is added by `stockOf`. */
    stock: Object.freeze(rows.flatMap((row) => row.stock)),
  };
}
