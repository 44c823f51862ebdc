/*
 * Loading this module assigns the functions that two port objects hand to their callers; each call
 * looks up `SDKMgr.Ins` and its `sdk` anew.
 */
import { gamePort } from '../boot/session/gamePort';
import { mainStatePort } from '../ui/state/mainStatePort';
import { SDKMgr } from './SDKMgr';

// What others need of the host.

mainStatePort.getSwitch = (key, byDefault) => SDKMgr.Ins.getSwitch(key, byDefault);
mainStatePort.prepareAds = () => SDKMgr.Ins.sdk.loadAds();

gamePort.reportError = (title, text) => SDKMgr.Ins.reportError(title, text);
gamePort.restartHost = () => SDKMgr.Ins.sdk.restart();
gamePort.signOutHost = () => {
  SDKMgr.Ins.sdk.resetSession();
  SDKMgr.Ins.clear();
};
