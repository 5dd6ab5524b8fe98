import { settings } from '@/core/settings';

/** Each paragraph is indented by an em space. */
export const serviceIntroduction = [
  `${settings.operatorName}专注于提高商品流通的效率，为企业的经营管理提供数字化解决方案。`,
  '我们坚持自主研发，已有多款产品投入运营，并持续投入，让产品跟上客户业务的变化。',
  'Brisvane厂家版：面向标准化商品的生产企业，提供数字化的销售和运营解决方案，涵盖销售体系建设、激励与监督、客户管理、推广与招商、营销协同、流程再造和培训。',
  'Brisvane经销商版：面向商贸公司和经销商，提供经销商与终端门店之间的在线业务协作系统。Brisvane，让每一件商品走得更快。',
].map((paragraph) => `\u2003${paragraph}`);
