import { Control, DomEvent } from 'leaflet';
import { touch } from '../../ui/theme';
import { getFix } from '../location';
import type { GeoPoint } from './gcj02';

const cross =
  '<svg width="20" height="20" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2"><circle cx="12" cy="12" r="7"/><path d="M12 2v6M12 16v6M2 12h6M16 12h6"/></svg>';

/** The button that leads the map back to where the device stands. */
export function positionControl(show: (point: GeoPoint) => void): Control {
  const control = new Control({ position: 'topright' });
  control.onAdd = () => {
    const bar = document.createElement('div');
    bar.className = 'leaflet-bar';
    const button = document.createElement('a');
    button.href = '#';
    button.title = '我的位置';
    button.setAttribute('role', 'button');
    button.setAttribute('aria-label', button.title);
    button.style.cssText = `display:flex;align-items:center;justify-content:center;width:${touch}px;height:${touch}px`;
    button.innerHTML = cross;
    DomEvent.disableClickPropagation(bar).on(button, 'click', async (event) => {
      DomEvent.preventDefault(event);
      const fix = await getFix();
      if (fix) show(fix);
    });
    bar.append(button);
    return bar;
  };
  return control;
}
