import type { ReplyOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, page, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';

type Shown = NonNullable<ReplyOf<'/app/display/capturing/list'>['list']>[number];

interface FiledPhoto extends Shown {
  workerId?: number;
  brandId?: number;
  supplierId?: number;
}

export const photosOf = (company: Company) =>
  company.table<FiledPhoto>('displayPhotos', () =>
    company.customers.slice(0, 3).map(({ name, address }, index) => {
      const brand = company.brands[index];
      const supplier = company.suppliers[index];
      return {
        id: index + 1,
        storeName: name,
        address,
        valid: index,
        captureMonth: day(-index).slice(0, 7),
        createdTime: `${day(-index)} 10:2${index}:00`,
        workerId: 2,
        workerName: '李晓峰',
        code: '01',
        style: '端架',
        position: '主通道',
        brandId: brand?.id,
        brandName: brand?.name ?? '',
        supplierId: supplier?.id,
        supplierName: supplier?.name ?? '',
        img: `/banners/${index + 1}.svg`,
      };
    }),
  );

export const displayPhotoHandlers = handlers({
  '/sale/target/worker/list/1': (_, { company }) => reply(company.workers),
  '/app/display/capturing/list': ({ month, workerId, brandId, supplierId, ...paging }, { company }) => {
    const is = (wanted: string | number | undefined, value: string | number | undefined) =>
      !wanted || String(wanted) === String(value);
    return page(
      photosOf(company).filter(
        (photo) =>
          is(month, photo.captureMonth) &&
          is(workerId, photo.workerId) &&
          is(brandId, photo.brandId) &&
          is(supplierId, photo.supplierId),
      ),
      paging,
    );
  },
  '/app/display/capturing/del': ({ id }, { company }) => {
    removeRow(photosOf(company), id);
    return reply(null);
  },
  '/display/capturing/save': ({ uploadImg: _file, ...sent }, { company }) => {
    const photos = photosOf(company);
    const id = Math.max(0, ...photos.map((photo) => photo.id)) + 1;
    photos.unshift({ ...sent, id, workerName: sent.workerName ?? '', createdTime: now() });
    return reply(null);
  },
});
