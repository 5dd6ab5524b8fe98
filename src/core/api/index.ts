export { answerOf, listOf } from './answerOf';
export { getAntiRepeat, saveAntiRepeat } from './antiRepeat';
export { apiRequest, apiRequestAsync, postOnce } from './apiRequest';
export { apiUpload } from './apiUpload';
export { AnsweredBy, type Answers, type Ask, useAsk, useOnDevice } from './asking';
export { getClientHeader, initClientHeader } from './clientHeader';
export * from './contract';
export { imageUrl } from './imageUrl';
export { untilReached } from './untilReached';
