import type { PlatformGoods } from '../../src/documents/rules';
import { barcode } from './random';

const articles: [brand: string, name: string, norms: string, large: string, value: number, days: number][] = [
  ['溪澄', '气泡水白桃味', '480ml×15', '箱', 15, 365],
  ['禾牧里', '风味酸奶燕麦', '180g×12', '箱', 12, 90],
  ['陶巷', '番茄沙司', '320g×20', '箱', 20, 540],
  ['豆野', '蟹黄味蚕豆', '100g×30', '箱', 30, 270],
  ['麦原', '挂面龙须面', '900g×12', '件', 12, 365],
  ['净朗', '厨房重油污清洁剂', '500g×20', '箱', 20, 1095],
  ['白榆', '婴儿湿巾', '80抽×24', '箱', 24, 1095],
  ['茶陌', '冷泡乌龙茶', '500ml×15', '箱', 15, 365],
];

/** The product library that all companies share; its barcodes are 2100346000010, 2100346000027 ... */
export const platformGoods: PlatformGoods[] = articles.map(
  ([brand, name, norms, large, value, days], index) => ({
    id: 90_001 + index,
    goodsName: `${brand}${name}`,
    brand,
    barcode: barcode(346_000_01 + index),
    classiId: (index % 3) + 1,
    classiTitle: ['食品', '饮料', '日用品'][index % 3],
    days,
    norms,
    packNorms: `1${large}=${value}瓶`,
    producer: `${brand}食品有限公司`,
    productionPlace: '河南郑州',
    unit: '瓶',
    goodsUnitsList: [
      { unitName: '瓶', value: 1, barcode: barcode(346_000_01 + index) },
      { unitName: large, value },
    ],
    goodsParamList: [{ name: '口味', value: '原味' }],
    goodsImgList: [],
  }),
);
