import { homePort } from '../../adventure/home/homePort';
import { platformPort } from '../../platform/platformPort';
import { ChatModule } from './ChatModule';
import { ChatPreviewPanel } from './ChatPreviewPanel';

platformPort.checkText = (text, onOk) => ChatModule.Ins.checkText(text, onOk);
homePort.makeChatStrip = () => new ChatPreviewPanel();
