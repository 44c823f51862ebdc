import { RiskModule } from '../../adventure/RiskModule';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { FriendModule } from './FriendModule';
import type { FriendCan } from './FriendMsg';
import { FriendTab } from './FriendTab';
import { byTribute, CanGroup, CanType, canTypeOf } from './tribute';

/** What a cell of the friends' window shows. */
export interface FriendRow {
  /** The player's. */
  itemKey: number;
  tab: FriendTab;
  /** Of some only the id is known. */
  vo: { role: Partial<PlayerBrief> };
  canInfo?: FriendCan;
  canType?: CanType;
  canGroup?: CanGroup;
}

type Rows = FriendRow[];

const rowOf = (tab: FriendTab, role: Partial<PlayerBrief>, canInfo?: FriendCan): FriendRow => ({
  itemKey: role.roleId ?? 0,
  tab,
  vo: { role },
  canInfo,
});

/** The player, as their friends see them. */
function ownRole(): Partial<PlayerBrief> {
  const { roleId, name, level, power, avatar, frame } = RoleModule.Ins.info!;
  const stage = Math.max(0, (RiskModule.Ins.stageInfo?.stage ?? 0) - 1);
  return { roleId, name, level, power: Number(power), avatar, frame, stage };
}

const friendRowsOf = (tab: FriendTab): Rows =>
  FriendModule.Ins.friends.flatMap(({ role }) => (role ? rowOf(tab, role, FriendModule.Ins.getCan(role.roleId)) : []));

/** Who is here comes first. The player stands among them as soon as they have a tribute. */
function friendTab(): Rows {
  const rows = friendRowsOf(FriendTab.Friend);
  const own = FriendModule.Ins.getCan(RoleModule.Ins.info?.roleId ?? 0);
  if (own) rows.push(rowOf(FriendTab.Friend, ownRole(), own));
  const isAway = ({ vo }: FriendRow) => Number(Boolean(vo.role.offlineDt));
  return rows.sort((a, b) => isAway(a) - isAway(b));
}

/** Those of friends, the player's own, and those of strangers. */
function tributeTab(): Rows {
  const { canList } = FriendModule.Ins;
  const ownId = RoleModule.Ins.info?.roleId ?? 0;
  const others = canList.filter(({ roleId }) => roleId === ownId || !FriendModule.Ins.getFriend(roleId));
  const rows = [
    ...friendRowsOf(FriendTab.Can),
    ...others.map(can => rowOf(FriendTab.Can, can.roleId === ownId ? ownRole() : { roleId: can.roleId }, can)),
  ];
  const now = TimeMgr.Ins.serverTime();
  for (const row of rows) {
    row.canType = canTypeOf(row.canInfo?.canInfo, now, ownId);
    if (row.canType) row.canGroup = row.canType === CanType.MAKING ? CanGroup.SPECIAL : CanGroup.NORMAL;
  }
  return rows.sort(byTribute);
}

const plainRows = (tab: FriendTab, entries: FriendModule['friends']): Rows =>
  entries.flatMap(({ role }) => (role ? rowOf(tab, role) : []));

const rowsByTab: Partial<Record<FriendTab, () => Rows>> = {
  [FriendTab.Friend]: friendTab,
  [FriendTab.Can]: tributeTab,
  [FriendTab.Recommend]: () => plainRows(FriendTab.Recommend, FriendModule.Ins.recommends),
  [FriendTab.Request]: () => plainRows(FriendTab.Request, FriendModule.Ins.applies),
};

export const friendRows = (tab: FriendTab): Rows => rowsByTab[tab]?.() ?? [];
