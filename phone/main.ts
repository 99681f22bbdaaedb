import { openApp } from './app.ts';
import { watchApp } from './log.ts';
import { phoneControls } from './phoneControls.ts';
import { serverControls } from './serverControls.ts';

watchApp(document.querySelector<HTMLElement>('#log')!);
openApp();
const [phone, ...others] = phoneControls();
const [codes, ...server] = await serverControls();
document.querySelector('#controls')!.append(phone, codes, ...others, ...server);
