import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { BattleResult } from '../../data/BattleEnum';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { LaneDuel } from '../laneDuel';

const { Win, Lose, Draw } = BattleResult;

const texts: Readonly<Record<BattleResult, string>> = { [Win]: '胜', [Lose]: '负', [Draw]: '平' };

/** Who fights whom on a lane, and what both guilds have left there. `laneDuel` makes its nodes. */
@RegisterClass('LaneDuelItem')
export class LaneDuelItem extends BaseComponent {
  @field own!: HeadIconComponent;
  @field enemy!: HeadIconComponent;
  @field ownCrest!: Node;
  @field enemyCrest!: Node;
  @field ownLives!: GameLabel;
  @field enemyLives!: GameLabel;
  @field swords!: Node;
  @field result!: GameLabel;

  show({ own, enemy, result, ownLives, enemyLives }: LaneDuel): void {
    showHead(this.own, own);
    showHead(this.enemy, enemy);
    this.ownCrest.active = result === Win;
    this.enemyCrest.active = result === Lose;
    this.ownLives.string = String(ownLives);
    this.enemyLives.string = String(enemyLives);
    this.swords.active = !result;
    this.result.string = result ? texts[result] : '';
  }
}

function showHead(head: HeadIconComponent, base: PlayerBrief | undefined): void {
  head.node.active = base !== undefined;
  if (base && head.data?.base !== base) head.data = { base };
}
