// Must stay the first import: the web version then also reports errors that are thrown while the app loads.
import './app/platform/simulatorReports';
import './app/shell/start';
