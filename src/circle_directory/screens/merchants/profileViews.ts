/*
 * Turns a merchant's record into the lines and the picture of its profile, in one view for
 * followers and one for the publisher. Both views start from the same head and add the parts that
 * suit the merchant's kind. The functions only compute from the record and hold no state, so the
 * profile screen can call them at each render.
 */
import { carrierTypes, getTypeName, gzTP, mdTP, shTP, wlTP } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import type { Fact, FactsProps } from '@/core/ui';
import { yesOrNo } from '@/core/yesNo';
import { type MerchantInfo, merchantKinds } from '../../rules/merchant';

type Lines = FactsProps['lines'];

interface ShownPicture {
  caption?: string;
  picture?: MerchantInfo['gatePhotoImg'];
}

export interface ProfileView {
  facts: (info: MerchantInfo) => Lines;
  picture: (info: MerchantInfo) => ShownPicture;
}

const { distributor, store, carrier } = merchantKinds;

/** What kind of business it is, which each kind of merchant tells in another way. */
export function businessOf({
  type,
  subType,
  storeType,
  industryType,
}: Pick<MerchantInfo, 'type' | 'subType' | 'storeType' | 'industryType'>): Fact {
  // Carriers and stores keep their kind of business as a code that a dictionary names; for the
  // others `industryType` is shown as it stands.
  if (type === carrier) return ['物流类型：', getTypeName(wlTP, subType)];
  if (type === store) return ['门店类型：', getTypeName(mdTP, storeType)];
  return ['行业分类：', industryType];
}

const head = (info: MerchantInfo): Lines => [
  [['经营类型：', getTypeName(shTP, info.type)], businessOf(info)],
  [['省市区：', [info.province, info.city, info.county].filter(Boolean).join('')]],
  [['地址：', info.address]],
  [
    ['联系人：', info.contactor],
    ['联系电话: ', info.phone],
  ],
];

/**
 * Compares by order, not by equality: kinds numbered above `distributor` get no company lines, so
 * the numbering in `merchantKinds` matters here. A missing type counts as 0.
 */
const company = ({ type = 0, businessScope, brandStr, workerSize, turnover }: MerchantInfo): Lines =>
  type > distributor
    ? []
    : [
        [['经营范围：', businessScope]],
        [['经营品牌：', brandStr]],
        [
          ['人员规模：', workerSize],
          ['年营业额：', turnover],
        ],
      ];

function offer({ subType, contents = [], twoWay, collect }: MerchantInfo): Lines {
  // Without contents the first entry is an empty object, so the lines below are still built, with
  // undefined values.
  const [first = {}] = contents;
  // Full loads list each entry, so two contents give two lines of 业务区域; the other types read the
  // first entry only.
  const lines: Record<number, Lines> = {
    [carrierTypes.line]: [
      [['起点：', first.content1]],
      [['终点：', first.content2]],
      [['是否往返：', yesOrNo(twoWay)]],
    ],
    [carrierTypes.vehicle]: [[['车牌号：', first.content1]]],
    [carrierTypes.warehouse]: [[['业务区域：', first.content1]]],
    [carrierTypes.full]: contents.map(({ content1 }) => [['业务区域：', content1]]),
  };
  // A subtype without an entry adds nothing, which leaves just the line 代收款.
  return [...(lines[Number(subType)] ?? []), [['代收款：', yesOrNo(collect)]]];
}

/**
 * `none` stands in for a missing group: followers' profiles pass nothing, the publisher's passes
 * -1 to look up in the dictionary.
 */
const followed = ({ concernedGroup }: MerchantInfo, none?: number): Fact => [
  '是否关注：',
  getTypeName(gzTP, concernedGroup ?? none),
];

const companyPicture = ({ type = 0, gatePhotoImg }: MerchantInfo): ShownPicture =>
  type === carrier ? {} : { caption: type === store ? '企业照片：' : '门头照：', picture: gatePhotoImg };

/** A form keeps the pictures of the types that a carrier had before. */
function carrierPicture({ subType, gatePhotoImg, drivingLicenceFile }: MerchantInfo): ShownPicture {
  // The subtype may be text, so it is made a number before it is compared.
  const type = Number(subType);
  if (type === carrierTypes.vehicle) return { caption: '行驶证:', picture: drivingLicenceFile };
  // Lines have no picture to show, even if the record still holds one.
  return type === carrierTypes.line ? {} : { caption: '企业照片:', picture: gatePhotoImg };
}

/** As those see it who follow the merchant. */
export const followedView: ProfileView = {
  // For a carrier the last entry is `false` instead of a fact, and the company lines are absent if
  // its number is above the distributor's.
  facts: (info) => [
    ...head(info),
    [['评分：', toFixed(info.score)]],
    ...company(info),
    [info.type !== carrier && followed(info)],
  ],
  picture: companyPicture,
};

/** As the company sees it that published it. */
export const publishedView: ProfileView = {
  // The order of the spreads is the order on screen. Each condition yields an empty array when the
  // kind doesn't match, so no blank line is left behind.
  facts: (info) => [
    ...head(info),
    ...(info.type === distributor
      ? [[['产品需求：', info.demandGoods] as const, ['车辆数: ', info.vehicles] as const]]
      : []),
    ...company(info),
    ...(info.type === store ? [[['经营面积：', info.businessArea ?? 0] as const]] : []),
    ...(info.type === carrier ? offer(info) : []),
    [followed(info, -1)],
  ],
  // Only the publisher sees a carrier's picture; companyPicture returns none for that kind.
  picture: (info) => (info.type === carrier ? carrierPicture(info) : companyPicture(info)),
};
