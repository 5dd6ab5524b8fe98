import './contract';

export { deleteSqliteTable, leaveOfflineData, revewTable } from './access/emptying';
export * from './access/operations';
export { getTableNameInSql, toLowerAndHump } from './access/tableNames';
export { selectLoginInfo } from './answering';
export { offlineAnswers } from './answers';
export { getKhHdList } from './catalogue/customerPromotions';
export { getDdwGus } from './catalogue/getDdwGus';
export { getCpList1, getCpList1t } from './catalogue/purchaseGoods';
export { getCpList2, getCpList2t } from './catalogue/salesGoods';
export { getCpflList, getCpList3i } from './catalogue/stockGoods';
export {
  getCkList,
  getGhsList,
  getKhList,
  getYwyList,
  getYxbmListService,
  getZhList,
} from './company/choices';
export { isHaveData } from './company/isHaveData';
export { getPdrwList, type OfflineCountTask, off_getInventoryTaskList } from './counts/countTasks';
export { getQdDetail, saveQd } from './counts/freeCount';
export { getPdDetail, savePd } from './counts/stockCount';
export { delCgd, delCgthd, delXsd, delXsthd } from './documents/deletions';
export { getCgthdDetail, getcgdDetail, getXsthdDetail, getxsdDetail } from './documents/documentDetails';
export { getCgdList, getCgthdList, getXsdList, getXsthdList } from './documents/documentLists';
export { changesOf, mayChange } from './documents/documentStore';
export { saveCgd, saveXsd } from './documents/orders';
export { saveCgthd, saveXsthd } from './documents/returns';
export { getOfflineInfo } from './getOfflineInfo';
export { isLeftBy, markLeft, unmarkLeft } from './leftData';
export { getCpjgListByKh, getKhInfo, getKhzhInfo } from './people/customers';
export { getCgdDxyfkGoodsList, getGhsInfo } from './people/suppliers';
export { getOfflineInfoNoNet, offlineSkipObj } from './readiness/getOfflineInfoNoNet';
export { delLoginInfoById, getLoginInfo, saveLoginInfo } from './readiness/loginInfo';
export { ListGroupingByKey } from './rules/grouping';
export { syncCategory } from './sync/syncCategory';
export { synch_insertData } from './sync/synch_insertData';
export { unsentWork } from './unsentWork';
export { pdUpload } from './uploads/uploadCounts';
export { ywdUpload } from './uploads/uploadDocuments';
export { getUploadLogStatus } from './uploads/uploadState';
export { bfUpload } from './uploads/uploadVisits';
export {
  type CustomerToVisit,
  getKhbfDatalist,
  getKhbfDetail,
  getLastNoteAndCommentText,
} from './visits/visitCustomers';
export { endVisit, getKhbfVisiting, startVisit } from './visits/visiting';
export { delVisitPic, getVisitPic, saveVisitPic } from './visits/visitPictures';
export { delVisit, getVisitList } from './visits/visitRecords';
export type { OfflineVisit } from './visits/visitRows';
