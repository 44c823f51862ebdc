import { platformPort } from '../../platform/platformPort';
import { ChatModule } from './ChatModule';

platformPort.checkText = (text, onOk) => ChatModule.Ins.checkText(text, onOk);
