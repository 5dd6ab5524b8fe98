/** The fields that replies declare as numbers, by their letters; `Call` refuses a number whose name is missing here. */
const names = [
  'accountId accountType allData applyStatus area attendanceRuleId auditMoney basicNumber batchEnable',
  'brandId busiDiscount businessArea businessId businessNumber businessType busiTotalAmount certiTypeId',
  'chargerId checkIndex classiId collect companyId companyInfoId companyType companyWorkerId concernedGroup',
  'cost costMoney couponBatchId createdBy createType createUser createUserStatus customerCompanyId',
  'customerId customerLevelId customerOnlineId customerOrientPaymentId customerTypeId cycleTurn days',
  'defaultAddr defaultSalesman deliveryStatus departId departmentId discount displayId displayTypeId',
  'districtCode districtLevel excitationPlanId exPersonId fees feeStyle financialStatus fullCutAmount fund',
  'gender gift giftFrom giftNumber goodsId goodsNumber id inboundId index indx infoId inventoryId',
  'inventoryType inventoryUnitId invoice latitude leftCost leftMoney length loginFrom loginMachine',
  'longitude lvl major maxTotal maxValue merchantId minValue money newPrice num number offSet online',
  'onlineId orderCostRadio orientId orientMoney orientNumber orientType outboundId outboundType paidMoney',
  'partnerId payableMoney payType pid platGoodsId preFees preFinancialStatus preFund prePaidMoney',
  'preTotalAmount preTotalSub priceTypeId produceEnable producerId productCode productionTime promotionId',
  'promotionType promotionValue proofread publish publishStatus rangeId readed readStatus reconcileId',
  'remainMoney remainNumber returnAmount returnNumber revision roleId ruleId saleAmount saleDepartment',
  'saleNumber salePartmentId salesmanId salesroomCompanyId saleStyle saleViewStock settlement settleStatus',
  'shopId showSalesmanInfo size sourceFrom sourceType spotId status step stockFlag stockNumber',
  'stockViewPrice subCost subType supplierCompanyId supplierId supplierOnlineId supplierTypeId takeStatus',
  'tdcId tenantId times total totalAmount totalDiscount totalFees totalFund totalMoney totalNumber',
  'totalReceivable turnover twoWay type unitType updatedBy userId userType valid validated vehicles',
  'versionId visitLineId visitlineId warehouseChargerId warehouseId warehouseId1 workerId workerSize',
] as const;

type Words<Line> = Line extends `${infer First} ${infer Rest}` ? First | Words<Rest> : Line;
export type NumberField = Words<(typeof names)[number]>;

const fields: ReadonlySet<string> = new Set(names.flatMap((line) => line.split(' ')));
/** Leading zeros and more digits than a number holds belong to a text. */
const written = /^-?(0|[1-9]\d{0,14})(\.\d+)?$/;

/** A unit that holds nothing comes from goods that were saved without its value: 3箱 of it would be any number. */
function unitsThatHold(units: unknown): unknown {
  return Array.isArray(units) ? units.filter((unit) => Number(unit?.value) > 0) : units;
}

/**
 * The service writes ids, codes and amounts now as numbers, now as text. Here they all become numbers, so that "0" is
 * not taken for something, "4" is found among the codes and "10" and "5" add up to 15. The units of goods (`gus`, and
 * `tus` of gifts) come without those that nothing can be counted in. Changes the reply itself.
 */
export function readNumbers<Reply>(reply: Reply): Reply {
  const record = reply as Record<string, unknown>;
  for (const name in record) {
    if (name === 'gus' || name === 'tus') record[name] = unitsThatHold(record[name]);
    const field = record[name];
    if (typeof field === 'object' && field !== null) readNumbers(field);
    else if (typeof field === 'string' && fields.has(name) && written.test(field))
      record[name] = Number(field);
  }
  return reply;
}
