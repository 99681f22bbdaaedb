import type { Controls } from '../app/platform/bridge.ts';
import { change, controlPhone, settings } from './app.ts';
import { buttons, choice, element, field, group } from './page.ts';

// Controls for what the phone's camera sees.

type Code = Controls['code'];

const page = (path: string): Code => ({ type: 'qr', text: `https://app.leafora.example/${path}` });
const product = (text: string): Code => ({ type: 'ean13', text });

const codes: Record<string, Code> = {
  'QR code: a cup': page('campaign/702?detail.code=CUP-2'),
  'QR code: expired': page('campaign/702?detail.code=OLD-2'),
  'QR code: water': page('campaign/704?meta.machine_id=M7&detail.code=WATER-1&detail.amount=500'),
  'QR code: extra rewards': page('extra-rewards-campaign/708'),
  'QR code: from a partner': page('campaign/605?detail.code=Z-2&zid.code=Z-2'),
  'QR code: another web site': { type: 'qr', text: 'https://www.example.com' },
  'Barcode: a bottle': product('4891028164395'),
  'Barcode: a can': product('4890008100156'),
  'Barcode: a carton with a coupon for a store': product('4892214250038'),
  'Barcode: a glass bottle with a coupon': product('4897001100015'),
  'Barcode: soap': product('4897001100022'),
  'Barcode: water': product('4897001100039'),
  'Barcode: new': product('4897002200035'),
  'Barcode: new, its brand is known': product('4897002200028'),
  'Barcode: new, all its details are known': product('4897002200011'),
  'Barcode: under review': product('4897003300017'),
};

export const cameraControls = (): Node => {
  let code = Object.values(codes)[0];
  const codeField = field('Code', code.text, (text) => {
    code = { type: /^\d+$/.test(text) ? 'ean13' : 'qr', text };
  });
  const codeOptions = Object.fromEntries(Object.keys(codes).map((name) => [name, name]));
  const codeChoice = choice('Example codes', codeOptions, Object.keys(codes)[0], (name) => {
    code = codes[name];
    codeField.querySelector('input')!.value = code.text;
  });

  const fileInput = element('input', {
    type: 'file',
    accept: 'image/*,video/*',
    onchange: () => {
      const file = fileInput.files?.[0];
      if (!file) return;
      // Not saved with the settings, because an object URL is valid only until this page closes.
      const address = URL.createObjectURL(file);
      controlPhone('cameraSource', file.type.startsWith('video') ? { film: address } : { picture: address });
    },
  });
  return group(
    'Camera',
    codeChoice,
    codeField,
    buttons({ 'Show it to the camera': () => controlPhone('code', code) }),
    choice(
      'Camera image',
      { own: 'this computer’s camera', drawn: 'a recycling bin' },
      settings.cameraSource?.picture ? 'drawn' : 'own',
      (source) => change('cameraSource', source === 'drawn' ? { picture: '/media/camera.png' } : {}),
    ),
    element('label', { className: 'row' }, element('span', {}, 'A picture or video'), fileInput),
  );
};
