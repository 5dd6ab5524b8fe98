const audit =
  'tenantId text(255), revision integer, createdBy integer, createdTime text(255), updatedBy integer, updatedTime text(255)';
const head = `${audit}, id integer not null primary key autoincrement` as const;

/**
 * The offline tables under the names and columns of the service. This text makes the tables, names the columns that a
 * synchronised row may have, and types every row that is read. A column that joins a table later must allow null.
 */
export const tables = {
  business: `
    ${head}, companyId integer, companyName text(512), code text(512), type integer, subType integer,
    merchantId integer, merchantName text(255), merchantOnlineId integer, totalNumber real,
    realNumber text(255), totalAmount real, subCost real, otherFees real, fees real, fund real,
    paidMoney real, warehouseId integer, warehouseName text(512), status integer, customerConfirm integer,
    financialStatus real, printTimes integer, companyWorkerId integer, companyWorker text(512),
    companyPhone text(255), companyPicker text(255), exPerson text(255), exPersonId integer,
    companyAddress text(512), merchantWorker text(255), merchantPhone text(255), merchantAddress text(255),
    saleStyle integer, settlement integer, note text(900), auditor text(512), auditTime text(255),
    invoice integer, reservedStr1 text(900), reservedStr2 text(900), reservedStr3 text(900),
    reservedStr4 text(900), reservedStr5 text(900), reservedStr6 text(900), reservedStr7 text(512),
    reservedStr8 text(512), reservedStr9 text(512), reservedStr10 text(255), reservedNumber1 real,
    reservedNumber2 real, reservedNumber3 real, reservedNumber4 real, invitedCode text(512),
    createType integer, departId integer, departName text(512), warehouseId1 integer,
    warehouseName1 text(512), inventoryId integer, fullCutAmount real, orientMoney real,
    createByName text(255), financialTime text(255)`,
  business_item: `
    ${head}, companyId integer, businessId integer, goodsId integer, platGoodsId integer,
    goodsName text(512), pinyin text(512), pyjc text(512), brandName text(512), barcode text(512),
    code text(512), packNorms text(512), basicUnit text(512), basicNumber real, unit text(512), number real,
    numberStr text(512), price real, discount integer, promotionType text(255), gift integer,
    combinedId integer, totalId integer, batch text(512), produceDate text(255), orientId integer,
    reservedStr1 text(255), reservedStr2 text(255), reservedStr3 text(255), reservedStr4 text(255),
    reservedStr5 text(255), reservedNumber1 real, reservedNumber2 real, reservedNumber3 real,
    reservedNumber4 real, reservedNumber5 real, note text(255), giftFrom integer, promotionId integer,
    orientType integer, orientNumber real, orientMoney real, days integer, norms text(255)`,
  business_account: `
    ${head}, companyId integer, businessId integer, money real, receipt integer, accountId integer,
    accountName text(255), accountPerson text(255), accountNumber text(255), approved integer,
    note text(255), workerId integer, workerName text(255)`,
  upload_log: `
    id integer not null primary key autoincrement, type integer, updatedTime text(255), result integer,
    msg text(2048), businessId integer not null, companyId integer not null`,
  synch_log: `
    id integer not null primary key autoincrement, type integer, updatedTime text(255), result integer,
    msg text(255), total integer`,
  login_info: `
    address text(512), companyId integer, companyName text(512), companyType integer, createdBy integer,
    createdTime text(255), id integer not null primary key autoincrement, loginFrom text(255),
    loginIp text(255), loginMachine integer, loginPhone text(255), loginTime text(255), photo text(255),
    proofread integer, realname text(255), revision integer, roleId integer, tenantId text(255),
    token text(255), updatedBy integer, updatedTime text(255), userId integer, userType integer,
    username text(255), valid integer, versionId integer, workerId integer`,
  company_conf: `
    ${head}, companyId integer, workerCostRatio real, customerCostRatio real, costPeriod integer,
    costStatisticPeriod integer, workerCostType integer, customerCostType integer, openTrack integer,
    remoteOrder integer, modifyPrice integer, finance integer, financeIsolate integer, cost integer,
    costRatio integer, noFinanceOrdering integer, chargeAfterInventory integer, stockViewPrice integer,
    autoReconciliation integer, reconciliationDay integer, orderCostRadio real, specialAudit integer,
    auditor integer, specialArrange integer, arrange integer, businessLine integer, visitInterval integer,
    confirmGoods integer, confirmReturn integer, saleViewStock integer, saleViewStockType integer,
    deleteBusi integer, shortageEx integer, displayManage integer, minOrder integer, initialAmount real,
    initialCount integer, initialUnit text(512), inventory integer, materialInventory integer,
    productCode integer, materialCode integer, batchEnable integer, productionTime integer,
    costCompute text(512), inventoryItem integer, returnRatio real, returnPeriod integer,
    displayStart text(255), displayEnd text(255), businessArea integer, reconciliation integer,
    customerViewStock integer, customerViewStockRenumber integer, workStartTime text(255),
    workEndTime text(255), automaticSort integer, shootStorefront integer, inventoryWarn integer,
    saleDepartMent integer, defaultSalesman integer, viewPercent integer`,
  company_worker: `
    ${head}, companyId integer, userId integer, gender integer, cardId integer, name text(512), age integer,
    jobTitleId integer, salePartmentId integer, phone text(512), entryDate text(255), status integer,
    pid integer, lft integer, rgt integer, lvl integer, ordring integer, urgent text(512),
    urgentPhone text(255), allData integer, pinyin text(512), pyjc text(512), viewPercent integer`,
  job_title: `
    ${head}, companyId integer, name text(255), type integer, pid integer, lft integer, rgt integer,
    lvl integer, ordring integer`,
  sale_partment: `${head}, companyId integer, name text(255), note text(255), userId integer`,
  company_cash_account: `
    ${head}, companyId integer, accountName text(512), shortName text(255), accountPerson text(512),
    accountType integer, accountNumber text(255), money real, initialMoney real, receiveQr integer,
    status integer`,
  warehouse: `
    ${head}, companyId integer, code text(512), name text(512), chargerId integer, phone text(255),
    area text(255), address text(900), status integer, major integer, moving integer, note text(900)`,
  logistics_company: `
    ${head}, companyId integer, name text(512), address text(900), provinceId integer, province text(512),
    cityId integer, city text(512), countyId integer, county text(512), contactor text(512),
    phone text(512), type integer, valid integer, onlineId integer, twoWay integer, collect integer,
    note text(900), gatePhoto integer, location text(512)`,
  role_stock_price_type: `
    tenantId text(255), revision integer, createdTime text, createdBy integer(255), updatedTime text(255),
    updatedBy integer, id integer not null primary key autoincrement, companyId integer, roleId integer,
    roleName text(255), priceTypeId integer, priceTypeName text(255)`,
  depart_goods: `${head}, companyId integer, goodsId integer, departId integer`,
  purchase_scope: `${head}, companyId integer, workerId integer, goodsId integer`,
  customer: `
    ${head}, companyId integer, onlineId integer, name text(512), type integer, logo integer, img integer,
    pinyin text(512), pyjc text(512), code text(512), legal text(512), contactor text(512), phone text(512),
    businessScope text(900), industryType text(512), brandStr text(900), province text(512), city text(512),
    county text(512), provinceId integer, cityId integer, countyId integer, districts text(900),
    address text(900), location text(512), geoHash text(512), businessArea real, customerLevelId integer,
    customerTypeId integer, settlement integer, invoiceTitle text(512), taxCode text(512), vehicles integer,
    initialMoney real, valid integer, note text(900), del integer, reconciliationStartDate integer,
    reconciliationDays integer, visitingId integer, streetCode text(512), streetName text(512)`,
  customer_account: `
    ${head}, companyId integer, customerId integer, money real, initialMoney real, cost real,
    initialCost real, orientPayment integer, status integer, reconciliationStatus integer,
    lastReconciliation text(255)`,
  customer_worker: `
    ${head}, companyId integer, customerId integer, workerId integer, departId integer, indx integer`,
  company_cus_type: `
    ${head}, companyId integer, type integer, code text(255), name text(255), pid integer, lft integer,
    rgt integer, lvl integer, ordring integer, note text(255)`,
  partner_receive_address: `
    ${head}, companyId integer, type integer, merchantId integer, contact text(512), phone text(512),
    province text(512), provinceId integer, city text(512), cityId integer, county text(512),
    countyId integer, address text(512), indx integer, lastUsedTime text(255)`,
  customer_orient_payment: `
    ${head}, companyId integer, customerId integer, name text(512), code text(512), type integer,
    paymentId integer, payMoney real, money real, workerId integer, worker text(512), status integer,
    remainMoney real, note text(900), brandId integer, brandName text(512), effectDate text(255),
    printTimes integer, promotionId integer`,
  customer_orient_payment_goods: `
    ${head}, companyId integer, customerId integer, customerOrientPaymentId integer, goodsId integer,
    goodsName text(512), unit text(512), goodsNumber real, remainNumber real`,
  supplier: `
    ${head}, companyId integer, onlineId integer, name text(512), supplierTypeId integer,
    supplierTypeName text(512), logo integer, img integer, legalCardImg integer, pinyin text(512),
    pyjc text(512), code text(512), legal text(512), contactor text(512), phone text(512),
    businessScope text(512), industryType text(512), brandStr text(900), province text(512), city text(512),
    county text(512), provinceId integer, cityId integer, countyId integer, districts text(512),
    address text(512), location text(512), geoHash text(255), settlement integer, businessArea real,
    initialMoney real, note text(900), valid integer, workerId integer, worker text(512), del integer,
    reconciliationStartDate integer, reconciliationDays integer, type integer`,
  supplier_account: `
    ${head}, companyId integer, supplierId integer, money real, initialMoney real, cost real,
    initialCost real, status integer, reconciliationStatus integer, lastReconciliation text(255)`,
  goods_supplier: `
    ${head}, companyId integer, supplierName text(512), goodsId integer, supplierId integer, valid integer,
    price real, unit text(512), latelyTime text(512)`,
  company_orient_payment: `
    ${head}, companyId integer, supplierId integer, name text(512), code text(512), type integer,
    payMoney real, money real, paymentId integer, workerId integer, worker text(512), status integer,
    remainMoney real, note text(900), brandId integer, brandName text(512), effectDate text(255)`,
  company_orient_payment_goods: `
    ${head}, companyId integer, supplierId integer, companyOrientPayment integer, goodsId integer,
    goodsName text(512), unit text(512), goodsNumber real, remainNumber real`,
  company_goods: `
    ${head}, platGoodsId integer, companyId integer, code text(512), type integer, unit text(512),
    name text(512), classiId integer, classiTitle text(512), categoryId integer, categoryName text(512),
    barcode text(512), norms text(512), pinyin text(512), pyjc text(512), img text(512), brandId integer,
    brandName text(512), producer text(512), producerId integer, volume real, weight real, valid integer,
    online integer, note text(900), batch integer, productionTimeEnable integer, packNorms text(255),
    reserved1 text(255), reserved2 integer, reserved3 real, reserved4 real, indx integer, days integer,
    storeCondition text(255), price real, dailyCapacity text(255), step integer, arrivePrice real,
    onlineDate text(255), productionPlace text(512), afterSale integer`,
  company_goods_units: `
    ${head}, companyGoodsId integer, barcode text(512), unitName text(512), value real, companyId integer`,
  category: `
    ${head}, companyId integer, userId integer, name text(512), pid integer, lft integer, rgt integer,
    lvl integer, ordring integer, valid integer`,
  goods_total: `
    ${audit}, parentId integer not null, childId integer not null, companyId integer not null,
    primary key (parentId, childId, companyId)`,
  goods_price: `
    ${head}, companyId integer, goodsId integer, priceTypeId integer, priceTypeCode text(512), price real,
    unit text(512)`,
  price_type: `
    ${head}, companyId integer, code text(512), name text(512), note text(900), customerLevelId integer,
    ratio integer`,
  pricetype_customerlevel: `
    priceTypeId integer(255) not null, customerLevelId integer(255) not null,
    primary key (priceTypeId, customerLevelId)`,
  pricetype_customertype: `
    priceTypeId integer not null, customerTypeId integer not null, primary key (priceTypeId, customerTypeId)`,
  quotation_customer: `${head}, companyId integer, customerId integer, quotationId integer, valid integer`,
  quotation_item: `
    ${head}, companyId integer, quotationId integer, goodsId integer, unit text(512), price real,
    saleRatio real, retailPrice real, reatilRatio real, prePrice real`,
  worker_previous_price: `
    ${head}, companyId integer, userId integer, customerId integer, goodsId integer, price real,
    businessId integer, businessCode text(255), businessTime text(255), type integer, times integer,
    unit text(512)`,
  promotion: `
    ${head}, companyId integer, code text(512), name text(512), type integer, status integer,
    startDate text(255), endDate text(255), note text(900), subType integer, brandId integer,
    brandName text(512), combinePrice real, combinePreprice real, reserved1 text(900), reserved2 text(900),
    reserved3 text(900), goodsNumber real, grossMargin real, departId integer, departName text(512)`,
  promotion_customer_level: `
    ${audit}, companyId integer not null, promotionId integer not null, customerLevelId integer not null,
    primary key (companyId, promotionId, customerLevelId)`,
  promotion_customer_type: `
    ${audit}, companyId integer not null, promotionId integer not null, customerTypeId integer not null,
    primary key (companyId, promotionId, customerTypeId)`,
  promotion_gift: `
    ${head}, companyId integer not null, promotionId integer, thresholdId integer, goodsId integer,
    unit text(255), number real, batch text(255), produceDate text(255)`,
  promotion_range_goods: `
    ${head}, companyId integer, promotionId integer, rangeId integer, goodsId integer, unit text(255),
    norms text(255), number real, batch text(255), price real, newPrice real, grossMargin real,
    newGrossMargin real`,
  promotion_threshold: `
    ${head}, companyId integer, promotionId integer, minValue real, maxValue real, promotionValue real`,
  promotion_goods_produce_date: `
    ${head}, companyId integer, goodsId integer, promotionId integer, promotionGoodsId integer,
    produceDate text`,
  inventory: `
    ${head}, companyId integer, code text(512), name text(512), startDate text(255), endDate text(255),
    status integer, charger integer, chargerName text(512), times integer, warehouseId integer,
    warehouseName text(512), note text(512), warehouseChargerName text(255), stockFlag integer,
    inventoryType integer`,
  inventory_item: `
    ${head}, companyId integer, warehouseId integer, goodsId integer, baseUnit text(512), baseNumber real,
    price real, numberStr text(512), norms text(512), code text(512), barcode text(512),
    warehouseAreaId integer, shelvesId integer, cargoId integer, note text(900), batch text(512),
    produceDate text(512), reserved1 text(512), reserved2 text(512), reserved3 text(512), inven1 real,
    inven2 real, inven3 real, inven4 real, inven5 real, invenFinal real, invenCode text(512), days integer,
    inventoryId integer, goodsKey text(255)`,
  inventory_task: `
    ${head}, companyId integer, worker text(255), status integer, times integer, warehouseId integer,
    startDate text(255), endDate text(255), inventoryUnitName text(512), inventoryId integer,
    inventoryUnitId integer`,
  inventory_task_goods: `
    ${head}, companyId integer, inventoryId integer, taskId integer, goodsId integer, basicUnit text(512),
    stock real, stockStr text(512), inventory real, inventoryStr text(512), inventTime text(255),
    times integer`,
  visiting: `
    ${head}, companyId integer, customerId integer, code text(512), visitDate text(512), location text(512),
    address text(512), status integer, workerId integer, storeName text(512), inTime text(512),
    outTIme text(512), minutes integer, note text(512), lastVisit text(512), gateImg blod, departId integer,
    departName text(512), commentText text(512)`,
  visit_img: `${head}, visitingId integer, type integer, urlId blod`,
  visit_line_customer: `
    ${head}, companyId integer, customerId integer, visitLineId integer, status integer, auditor text(512),
    applier text(512)`,
} as const;

export type TableName = keyof typeof tables;
