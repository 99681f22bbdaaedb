// First, for it tells of what fails while the rest is loading.
import './app/platform/watch';
import './app/shell/start';
