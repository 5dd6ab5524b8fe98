/** The signed-in user as the service returns it. */
export interface LoginRecord {
  token?: string;
  id?: number;
  userId?: number;
  username?: string;
  /** The number the user signs in with; tells the users of one phone apart. */
  loginPhone: string;
  realname?: string;
  photo?: string;
  /** 0 or absent while the user belongs to no company. */
  companyId?: number;
  companyName?: string;
  companyType?: number;
  workerId?: number;
  /** The user's sales department. */
  departId?: number;
  /** Set when the user may see all of the company's data. */
  allData?: number;
  roleId?: number;
  userType?: number;
  versionId?: number;
  tenantId?: number;
  address?: string;
  loginFrom?: number;
  loginIp?: string;
  loginMachine?: number;
  loginTime?: string;
  proofread?: number;
  valid?: number;
  revision?: number;
  createdBy?: number;
  createdTime?: string;
  updatedBy?: number;
  updatedTime?: string;
}

export interface OfflineChoice {
  /** 1 when the user chose to work offline. */
  isLx?: 0 | 1;
}

export interface LoginState {
  /** 1 while the automatic sign-in waits for the service. */
  loginning: 0 | 1;
  login: Partial<LoginRecord>;
  logined: 0 | 1;
  eventType: string;
  /** New at every refresh event. */
  eventValue: string;
  /** 1 connected, 0 not, "" before the first report. */
  offlineStatus: 0 | 1 | '';
  offlineLogin: Partial<LoginRecord>;
  offlineSkip: OfflineChoice;
}
