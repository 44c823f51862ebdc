import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { lastSeen, powerLine, stageLine } from '../../player/card/playerLines';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { TeamUpType } from './TeamUpEnum';

export interface PersonRow {
  player: PlayerBrief;
  teamType: TeamUpType;
}

/** Somebody who may join the player's team. `personRow` makes the nodes. */
export abstract class TeamUpPersonItem extends BaseItem<PersonRow> {
  @field head!: HeadIconComponent;
  @field nameLb!: GameLabel;
  @field fightLb!: GameLabel;
  @field levelLb!: GameLabel;
  @field onlineLb!: GameLabel;

  override onRefresh(): void {
    const { player } = this.data;
    this.head.data = { base: player };
    this.nameLb.string = player.name;
    this.fightLb.string = powerLine(player, '战力：');
    this.levelLb.string = stageLine(player, '通关关卡：');
    this.onlineLb.string = lastSeen(player);
  }
}
