import type {} from '../../src/core/ports/map/contract';
import type { GeoPoint } from '../../src/core/ports/map/gcj02';
import { matches, openHandlers, reply } from '../handlers';
import type { Company } from '../installation';

const placesPerSearch = 30;

function spots(company: Company) {
  return company.customers.flatMap((customer) => {
    const [latitude, longitude] = customer.location.split(',').map(Number);
    return latitude && longitude ? [{ ...customer, location: { latitude, longitude } }] : [];
  });
}

/** Good enough to order places of one city. */
const apart = (a: GeoPoint, b: GeoPoint) =>
  Math.hypot(a.latitude - b.latitude, (a.longitude - b.longitude) * Math.cos((a.latitude * Math.PI) / 180));

/** The sample company's customers stand in for the places of a map service. */
export const mapHandlers = openHandlers({
  '/demo/map/places': ({ text, center }, { company }) => {
    const found = spots(company).filter(({ name, address }) => matches(text, name, address));
    if (center) found.sort((a, b) => apart(a.location, center) - apart(b.location, center));
    return reply(
      found.slice(0, placesPerSearch).map(({ name, address, location }) => ({
        title: name,
        subTitle: address,
        location,
      })),
    );
  },
  '/demo/map/address': (point, { company }) => {
    const [nearest] = spots(company).sort((a, b) => apart(a.location, point) - apart(b.location, point));
    if (!nearest) return reply({ province: '', city: '', district: '', formatted: '' });
    const { province, city, county: district, address } = nearest;
    return reply({ province, city, district, formatted: province + city + district + address });
  },
});
