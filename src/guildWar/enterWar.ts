import { ViewLayerType } from '../core/enums/ViewLayerType';
import { UIMgr } from '../ui/view/UIMgr';
import { GuildWarPhase } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';

/** The guild fights in a division; before that, or without one, there is only the window that tells why. */
function isInWar(): boolean {
  const war = GuildWarModule.Ins;
  const hasDivision = (war.warInfo?.id ?? 0) > 0 && (war.currentPhase()?.status ?? 0) > GuildWarPhase.Division;
  return hasDivision && war.isWarOpen() && war.canEnroll();
}

/** The house in the guild's courtyard. While the player stood there, the next round may have begun. */
export function enterWar(): void {
  const open = () => UIMgr.Ins.open(isInWar() ? 'GuildWarMapView' : 'GuildWarZonePopup', ViewLayerType.Window);
  GuildWarModule.Ins.requestWar(UIMgr.Ins.whileHere(open));
}
