import './fillPorts';
import './HoldProgressFill';
import './home/HangupView';
import './home/MainMenuView';
