import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { Switch } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { hasAccepted } from '../../tools/notice/acceptance';
import { UIMgr } from '../../ui/view/UIMgr';
import { NoticeAgreementType } from '../config/NoticeAgreementType';

/** By the server's `AgreementMode`. */
const windows: Readonly<Record<number, [view: string, args?: object]>> = {
  1: ['NoticeAgreementPopup', { kind: NoticeAgreementType.User, autoShowPrivacy: true }],
  2: ['NoticeAgreementPopup', { kind: NoticeAgreementType.AgreementSet, autoShowPrivacy: true }],
  3: ['UserProtoPanel'],
};

/** Whether the account may go on. If not, it is asked to agree, and the login flow announces `AgreementAccepted`. */
export function checkConsent(): boolean {
  const mode = Number(SDKMgr.Ins.getSwitch(Switch.AgreementMode, 0));
  const isAskedAlways = Number(SDKMgr.Ins.getSwitch(Switch.AgreementAlways, 0)) !== 0;
  if (mode <= 0 || (!isAskedAlways && hasAccepted())) return true;
  const [view, args] = windows[mode] ?? [];
  if (view) UIMgr.Ins.open(view, ViewLayerType.Window, args);
  return false;
}
