import { useState } from 'react';
import { regionPath } from '../../regions';
import { Cell } from '../../ui';
import { type RegionChoice, RegionPicker } from './RegionPicker';

/** A region of any level, with the names of its levels run together. */
interface Area {
  names: string;
  code: string;
}

interface Props {
  label: string;
  required?: boolean;
  area: Area;
  onChange: (area: Area, region: readonly RegionChoice[]) => void;
}

/** A row whose value is a region of any level. */
export function AreaCell({ label, required, area, onChange }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={area.names}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      <RegionPicker
        visible={open}
        title={`请选择${label.replace('：', '')}`}
        chooseEnd={false}
        chooseData={area.code ? regionPath(area.code).map((value) => ({ value })) : undefined}
        close={(region) => {
          const last = region?.at(-1);
          if (region && last)
            onChange({ code: last.value, names: region.map((level) => level.label).join('') }, region);
          setOpen(false);
        }}
      />
    </>
  );
}
