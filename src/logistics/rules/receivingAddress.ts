export interface ReceivingAddress {
  id: number;
  contact?: string;
  phone?: string;
  province?: string;
  provinceId?: string;
  city?: string;
  cityId?: string;
  county?: string;
  countyId?: string;
  address?: string;
  /** 1: the default one. */
  defaultAddr?: number;
}

/** What the form holds. Fields that nobody touched stay out of the request. */
export type AddressForm = Partial<ReceivingAddress>;

export const fullAddress = ({ province = '', city = '', county = '', address = '' }: AddressForm) =>
  province + city + county + address;

export const addressFormBody = ({
  id,
  contact,
  phone,
  provinceId,
  cityId,
  countyId,
  address,
  defaultAddr = 0,
}: AddressForm) => ({
  id: id ?? null,
  contact,
  phone,
  provinceId,
  cityId,
  countyId,
  address,
  defaultAddr,
});
