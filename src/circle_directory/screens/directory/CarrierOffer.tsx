/*
 * Draws the part of the form that depends on the type of carrier: two ends for a line, licence and
 * plate for a vehicle, photo and area for the two types with premises, and the payment row for
 * all. It holds no state; everything is read from and written to the fields of the surrounding
 * form. All types share the first entry of contents, so a plate and a region both use content1,
 * and only a region has a code beside it.
 */
import { carrierTypes } from '@/core/dictionaries';
import type { Fields } from '@/core/forms';
import { AreaCell, PhotoField, type RegionChoice, toFile } from '@/core/pickers';
import { CellField, Group, Pointed, RadioRow } from '@/core/ui';
import { yesNo } from '@/core/yesNo';
import { type MerchantRecord, withPlate, withRegion } from '../../rules/merchantForm';

/** A text without a code is no region: it was entered for another type. */
const areaOf = (names = '', code?: number | string | null) =>
  code ? { names, code: String(code) } : { names: '', code: '' };

/** What a carrier of the chosen type offers; another type keeps what was entered before. */
export function CarrierOffer({ fields }: { fields: Fields<MerchantRecord> }) {
  const { values, change, problemOf, mended } = fields;
  const { subType, contents = [], twoWay, collect, drivingLicenceFile, gatePhotoImg } = values;
  // Only this entry is shown and edited here; withRegion and withPlate carry any further ones
  // along unchanged.
  const [first] = contents;
  // The type is text once picked but may be stored as a number. Without one this is NaN, which
  // equals no type, so just the payment row appears.
  const type = Number(subType);
  const pick = (place: 1 | 2, region: readonly RegionChoice[]) => {
    // The names of a line's ends stand apart as soon as there is an entry.
    const apart = type === carrierTypes.line && first ? ' ' : '';
    // With an entry present, a line's 河南省 and 郑州市 become "河南省 郑州市"; in all other cases they are
    // joined without the space.
    const names = region.map(({ label }) => label).join(apart);
    // The code is that of the last, most detailed level. An empty choice stores '', which the
    // check before saving treats as missing.
    change({ contents: withRegion(contents, place, names, region.at(-1)?.value ?? '') });
    // These are the keys that contentProblems gives its problems. The business area is place 1 as
    // well and so also goes by 'start'.
    mended(place === 1 ? 'start' : 'end');
  };
  // An area entered for one type reappears as the start of a line, as both are read from here.
  const start = areaOf(first?.content1, first?.content1Bigint);
  const end = areaOf(first?.content2, first?.content2Bigint);
  const stores = type === carrierTypes.warehouse || type === carrierTypes.full;
  return (
    <Group divided>
      {type === carrierTypes.line && (
        <>
          <Pointed problem={problemOf('start')}>
            <AreaCell required label="起点" area={start} onChange={(_, region) => pick(1, region)} />
          </Pointed>
          <Pointed problem={problemOf('end')}>
            <AreaCell required label="终点" area={end} onChange={(_, region) => pick(2, region)} />
          </Pointed>
          <RadioRow
            label="是否往返"
            options={yesNo}
            value={twoWay}
            onChange={(chosen) => change({ twoWay: chosen })}
          />
        </>
      )}
      {type === carrierTypes.vehicle && (
        <>
          <PhotoField
            label="行驶证"
            removable
            asks={false}
            files={drivingLicenceFile?.url ? [drivingLicenceFile] : []}
            toFile={toFile}
            onChange={([file = {}]) => change({ drivingLicenceFile: file })}
          />
          <CellField
            required
            label="车牌号"
            placeholder="请输入车牌号"
            value={first?.content1 ?? ''}
            error={problemOf('plate')?.text}
            onChangeText={(plate) => {
              change({ contents: withPlate(contents, plate) });
              mended('plate');
            }}
          />
        </>
      )}
      {stores && (
        <>
          <PhotoField
            label="企业照片"
            removable
            asks={false}
            // That of a full service stays as it was first taken.
            readOnly={type === carrierTypes.full && Boolean(gatePhotoImg?.url)}
            files={gatePhotoImg?.url ? [gatePhotoImg] : []}
            toFile={toFile}
            onChange={([file = {}]) => change({ gatePhotoImg: file })}
          />
          <Pointed problem={problemOf('start')}>
            <AreaCell required label="业务区域" area={start} onChange={(_, region) => pick(1, region)} />
          </Pointed>
        </>
      )}
      <RadioRow
        label="代收款"
        options={yesNo}
        value={collect}
        onChange={(chosen) => change({ collect: chosen })}
      />
    </Group>
  );
}
