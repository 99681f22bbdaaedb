import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { appName } from '@/core/appName';
import { ERROR_REPORTER_ADDRESS } from '@/core/configuration';
import { persistState, readPersistedState } from '@/core/persistence';
import { createAction, createModelApp } from '@/core/store';
import { onAppStateChange } from '@/platform/appState';
import { startErrorReporter } from '@/platform/errorReporter';
import { isBrowser } from '@/platform/phone';
import { reportActions, reportError } from '@/platform/simulatorReports';
import { prepareShell } from '@/shell/events';
import { models } from '@/shell/models';
import { Root } from '@/shell/Root';

/** A release writes nothing to the phone's log, because anyone with a cable could read it. */
const silenceConsole = () => {
  for (const name of Object.keys(console) as (keyof Console)[]) {
    if (typeof console[name] === 'function') (console as any)[name] = () => undefined;
  }
};
if (!isBrowser && !__DEV__) silenceConsole();

const app = createModelApp({
  models,
  initialState: readPersistedState(),
  onAction: reportActions,
  onError: reportError,
});
const store = app.getStore();
const { writeNow } = persistState(store);
onAppStateChange((state) => {
  if (state !== 'active') writeNow();
});

prepareShell();
store.dispatch(createAction('startUp/startUp')());
startErrorReporter(ERROR_REPORTER_ADDRESS);

const StoredRoot = app.start(Root);
AppRegistry.registerComponent(appName.name, () => StoredRoot);
// The native projects that Expo generates start the component that is registered under Expo's own name.
registerRootComponent(StoredRoot);
