/*
 * Adds to each customer the distance from a given point, keeping the order of the list.
 */
import { getDistanceNum, type PointText } from '@/core/position';
import type { Customer, Stored } from './partner';

export interface NearbyCustomer extends Stored<Customer> {
  /** Kilometres as text; empty when it can't be computed. */
  distance: string;
}

export function withDistance(customers: readonly Stored<Customer>[], from: PointText): NearbyCustomer[] {
  return customers.map((customer) => {
    // `location` is "latitude,longitude". Without it the latitude is an empty string and the
    // longitude undefined, and `getDistanceNum` has to cope with both.
    const [latitude, longitude] = (customer.location ?? '').split(',');
    return { ...customer, distance: getDistanceNum(from, { latitude, longitude }) };
  });
}
