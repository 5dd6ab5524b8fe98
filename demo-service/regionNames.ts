import { areaList } from '@vant/area-data';

/** Provinces, cities and districts by their codes. */
export const regionNames: Readonly<Partial<Record<string, string>>> = {
  ...areaList.province_list,
  ...areaList.city_list,
  ...areaList.county_list,
};
