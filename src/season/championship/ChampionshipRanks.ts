import type { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import { KNOCKOUT, type RankAnswer } from './HighPVPMsg';
import { HighPVPProxy } from './HighPVPProxy';
import { KeptAnswer } from './KeptAnswer';

/** The ranking of a group from 1 to 8, or of the knockout. */
export interface GroupRankEntry {
  group: number;
  answer: RankAnswer;
}

/** Seconds for which a group's ranking holds. */
const IN_GROUPS = 60;

export class ChampionshipRanks {
  private readonly groups = new Map<number, KeptAnswer<GroupRankEntry>>();
  /** Who could take part in the next season. Known while none runs, once it was asked for. */
  selectionRank?: RankAnswer;

  constructor(private readonly championship: HighPVPModule) {}

  clear(): void {
    this.groups.clear();
    this.selectionRank = undefined;
  }

  /** It comes with `GroupRankChanged`, at once if it is known. */
  requestGroupRank(group: number): void {
    const kept = this.groups.get(group);
    if (kept?.isFresh) this.championship.emit(HighPVPModuleEventType.GroupRankChanged, kept.answer);
    else HighPVPProxy.Ins.getGroupRank({ groupId: group });
  }

  onGroupRank(entry: GroupRankEntry): void {
    this.groups.set(entry.group, new KeptAnswer(entry, entry.group === KNOCKOUT ? undefined : IN_GROUPS));
    this.championship.emit(HighPVPModuleEventType.GroupRankChanged, entry);
  }

  requestSelectionRank(): void {
    HighPVPProxy.Ins.getSelectionRank();
  }

  onSelectionRank(answer: RankAnswer): void {
    this.selectionRank = answer;
    this.championship.emit(HighPVPModuleEventType.SelectionRankChanged);
  }
}
