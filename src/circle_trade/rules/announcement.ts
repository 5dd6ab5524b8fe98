export interface SupplierAnnouncement {
  id: number;
  title: string;
  /** 0: nobody of the company has opened it yet. */
  readStatus?: number;
  startDate: string;
  endDate?: string;
}

export interface AnnouncementText extends SupplierAnnouncement {
  /** HTML that the supplier wrote. */
  content?: string;
}

export const isUnread = ({ readStatus }: SupplierAnnouncement) => readStatus === 0;

export const periodOf = ({ startDate = '', endDate }: Partial<SupplierAnnouncement>) =>
  endDate ? `${startDate}-${endDate}` : startDate;
