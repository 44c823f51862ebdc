import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { JumpMgr } from '../../core/open/JumpMgr';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { UIMgr } from '../../ui/view/UIMgr';

/** The card of somebody who takes part. From here nobody can be made a spirit servant. */
export function openContender({ roleId }: Pick<PlayerBrief, 'roleId'>): void {
  if (roleId === RoleModule.Ins.info?.roleId) UIMgr.Ins.open('RoleDetailView', ViewLayerType.Window);
  else JumpMgr.Ins.jumpTo('PlayerInfoPopup', { roleId, arrestBlocked: true });
}
