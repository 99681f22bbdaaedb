import './app/shell/start';
