import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { RatType } from './whack';
import { whackLookOf } from './whackLooks';

export interface RatHole {
  /** Counted from 1. */
  index: number;
  actId: number;
  ratType: RatType;
  showBg: boolean;
  showRat: boolean;
  /** Of queen and king. */
  hp?: number;
  damage?: number;
  onClick: (index: number) => void;
}

/** A hole, and who looks out of it. Queen and king sit on four. */
@RegisterClass('RatHoleItem')
export class RatHoleItem extends BaseItem<RatHole> {
  @field ground!: Node;
  @field rat!: SpinePlayer;
  @field hpBox?: Node;
  @field hpLabel?: GameLabel;

  override onRefresh(): void {
    const { actId, ratType, showBg, showRat } = this.data;
    const [skeleton, scale] = whackLookOf(actId).rats[ratType];
    this.ground.active = showBg;
    this.rat.node.active = showRat;
    this.rat.node.setScale(scale);
    this.rat.source = skeleton;
    this.rat.timeScale = 1;
    this.rat.setCompletionListener(undefined);
    this.rat.play('daiji', true);
    this.showHp();
  }

  private showHp(): void {
    const { hp = 0, damage = 0 } = this.data;
    if (!this.hpBox || !this.hpLabel) return;
    this.hpBox.active = hp > 0;
    this.hpLabel.string = `${Math.max(0, hp - damage)}/${hp}`;
  }

  appear(pace: number): void {
    this.begin(pace).playIntro('chuxian', 'daiji');
  }

  hit(pace: number, damage = 0): void {
    this.data.damage = damage;
    this.showHp();
    this.begin(pace).playIntro('shouji', 'daiji');
  }

  vanish(pace: number): void {
    const rat = this.begin(pace);
    rat.playOnce('xiaoshi', () => {
      rat.node.active = false;
    });
  }

  private begin(pace: number): SpinePlayer {
    this.rat.node.active = true;
    this.rat.timeScale = pace;
    return this.rat;
  }

  override onTouch(): void {
    this.data.onClick(this.data.index);
  }
}
