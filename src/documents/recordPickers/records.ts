export interface Brand {
  id: number;
  name?: string;
  /** Stands for a missing name. */
  supplierName?: string;
  address?: string;
  /** Who makes the brand's goods. */
  factoryName?: string;
}

export interface Supplier {
  id?: number;
  /** Of suppliers that certificates are asked from. */
  onlineId?: number;
  name?: string;
  supplierName?: string;
  address?: string;
}

/** A customer as the lists and the detail name him. */
export interface CustomerRecord {
  id: number;
  name: string;
  address?: string;
  phone?: string;
  contactor?: string;
}
