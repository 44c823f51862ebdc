import { loginDataPort } from '../ui/state/loginData';
import { GuideModule } from './GuideModule';

loginDataPort.guide = record => GuideModule.Ins.applyServerGuide(record);
