/*
 * Connects the tutorial to the login: server records go to `GuideModule`, and a visit is the first
 * while all lessons of a table that is not empty are pending.
 */
import { mainPort } from '../boot/login/mainPort';
import { loginDataPort } from '../ui/state/loginData';
import { GuideModule } from './GuideModule';
import { GuideTable } from './GuideTable';

loginDataPort.guide = record => GuideModule.Ins.applyServerGuide(record);
mainPort.isFirstVisit = () => {
  const { length } = GuideModule.Ins.pendingFlows;
  return length > 0 && length === GuideTable.store.getValues().length;
};
