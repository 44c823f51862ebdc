import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActRank } from '../../popups/actRanks';
import { racerName } from './races';

/** Of the picture, up and down. */
const HEIGHT = 15;
/** Seconds for one way. */
const CALM = 0.9;

/** A racer on the track. Without one the place can't be seen. */
@RegisterClass('RaceRankItem')
export class RaceRankItem extends BaseComponent {
  @field runnerIcon!: GameSprite;
  @field itemnum!: Label;
  @field nameLabel!: Label;
  @field rankLabel!: Label;
  @field textNode!: Node;
  private bobDuration = CALM;
  private _data: { entry?: ActRank } = {};

  get data(): { entry?: ActRank } {
    return this._data;
  }

  set data(data: { entry?: ActRank }) {
    this._data = data;
    const { entry } = data;
    this.node.opacity = entry ? 255 : 0;
    if (!entry) return;
    this.nameLabel.string = racerName(entry);
    this.itemnum.string = `${entry.key}米`;
    this.rankLabel.string = `第${entry.rankNo}名`;
  }

  override onEnable(): void {
    super.onEnable();
    this.startBob();
  }

  override onDisable(): void {
    super.onDisable();
    this.stopTweens();
    this.bobDuration = CALM;
  }

  /** Of one way, in seconds. */
  setBobDuration(seconds: number): void {
    this.bobDuration = seconds;
    if (this.isLive) this.startBob();
  }

  startBob(): void {
    this.stopTweens();
    tween(this.runnerIcon.node)
      .to(this.bobDuration, { y: HEIGHT })
      .to(this.bobDuration, { y: -HEIGHT })
      .repeatForever()
      .start();
  }

  stopTweens(): void {
    stopTweens(this.runnerIcon.node);
    this.runnerIcon.node.y = 0;
  }
}
