import { openApp } from './app.ts';
import { watchApp } from './log.ts';
import { phoneControls } from './phoneControls.ts';
import { serverControls } from './serverControls.ts';

watchApp(document.querySelector<HTMLElement>('#log')!);
openApp();
document.querySelector('#controls')!.append(...phoneControls(), ...(await serverControls()));
