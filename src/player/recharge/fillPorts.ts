import { mainPort } from '../../boot/login/mainPort';
import { RechargeModule } from './RechargeModule';

mainPort.requestPrices = () => RechargeModule.Ins.requestPayList();
