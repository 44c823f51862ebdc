import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { GuildOpKind } from '../../guild/GuildEnum';
import { GuildModule } from '../../guild/GuildModule';
import { GuildProxy } from '../../guild/GuildProxy';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { entityRow } from '../../net/entity/entityRow';
import { IconClickType } from '../../net/entity/IconClickType';
import { RoleModule } from '../../player/RoleModule';
import { UIMgr } from '../../ui/view/UIMgr';
import { ChatLinkKind } from './ChatEnum';

/** They have no window of their own. */
const closedToLinks: readonly number[] = [2301, FeatureId.Mimesis];

/**
 * Goes where a tap on a link leads: [`ChatLinkKind`, id, target, …]. Other players may have written it, so only numbers
 * count: by a name any window would open.
 */
export function followLink([kind, id, target]: readonly unknown[]): void {
  if (typeof target !== 'number') return;
  if (kind === ChatLinkKind.Jump) goTo(target, Number(id));
  if (kind === ChatLinkKind.Entity) showEntity(target, Number(id));
}

function goTo(feature: number, id: number): void {
  const isApplication = feature === FeatureId.GuildApply;
  if (!FunctionOpenMgr.Ins.checkOpen(isApplication ? FeatureId.Guild : feature).allow) return;
  if (isApplication) {
    applyTo(id);
  } else if (!closedToLinks.includes(feature)) {
    JumpMgr.Ins.jumpTo(feature);
    UIMgr.Ins.close('PrivateChatPopup');
  }
}

function applyTo(id: number): void {
  const { selfMember, guildList } = GuildModule.Ins;
  const guild = guildList.find(other => other.id === id);
  if (selfMember?.position) toast.show('您已加入门派');
  else if (GuildModule.Ins.hasApplied(id)) toast.show('您已申请过该门派');
  else if (!guild) toast.show('找不到该门派');
  else GuildProxy.Ins.operate({ opKind: GuildOpKind.Join, id }, { guild, openOnAdmit: true });
}

function showEntity(kind: number, id: number): void {
  if (kind === EntityType.Player) showPlayer(id);
  if (kind === EntityType.Guild) toast.show('门派详情');
  const isThing = kind === EntityType.Currency || kind === EntityType.Item;
  if (isThing && entityRow(kind, id)) EntityFactory.Ins.createByType(kind, id)?.showTip(IconClickType.Detial);
}

/** The player's own details, or another one's card. */
export function showPlayer(roleId: number): void {
  if (!roleId) return;
  if (roleId === RoleModule.Ins.info?.roleId) JumpMgr.Ins.jumpTo('RoleDetailView');
  else JumpMgr.Ins.jumpTo('PlayerInfoPopup', { roleId });
}
