import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EATYE } from '../../data/EATYE';
import { ShareKind } from '../../data/ShareKind';
import { drivers } from '../../engine/drivers';
import { UIMgr } from '../../ui/view/UIMgr';

declare global {
  /** By `ShareKind`: what the link carried through which the player came. The host fills it. */
  var $shareParams: { [kind in ShareKind]?: unknown } | undefined;
}

/** The player is back in the game, perhaps through a link with a gift. The host says so in the same turn. */
export function openQQGift(): void {
  drivers.clock.setTimeout(() => {
    if (!globalThis.$shareParams?.[ShareKind.QQGift]) return;
    UIMgr.Ins.open('ActQQGiftPopup', ViewLayerType.Window, { actId: EATYE.Act36 });
  }, 0);
}
