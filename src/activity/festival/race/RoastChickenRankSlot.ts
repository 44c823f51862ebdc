import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { RoleModule } from '../../../player/RoleModule';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import { ModelActionName, type SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import type { ActRank } from '../../popups/actRanks';
import { racerName } from './races';

const OWN = Color.fromHex('#ff84ec');
const OTHER = Color.fromHex('#67FFC0');
/** Seconds. */
const SLIDE = 0.2;

interface Guest {
  entry?: ActRank;
}

/** A seat at the table, whose guest may be pushed out by another one. */
@RegisterClass('RoastChickenRankSlot')
export class RoastChickenRankSlot extends BaseComponent {
  @field runnerIcon!: SpineModelComponent;
  @field itemnum!: Label;
  @field nameLabel!: Label;
  @field rankLabel!: Label;
  @field textNode!: Node;
  /** Where the seat is, and where guests leave to and come from. */
  @field homeX = 0;
  @field outX = 0;
  @field fromX = 0;
  private _data?: Guest;

  get data(): Guest | undefined {
    return this._data;
  }

  /** Whoever it is sits there at once. */
  set data(data: Guest) {
    this.stopTweens();
    this._data = data;
    this.node.x = this.homeX;
    const { entry } = data;
    this.node.opacity = entry ? 255 : 0;
    if (!entry) return;
    const { roleId, skinId = 0 } = entry.playerBrief;
    this.nameLabel.string = racerName(entry);
    this.nameLabel.node.color = roleId === RoleModule.Ins.info?.roleId ? OWN : OTHER;
    this.itemnum.string = `${entry.key}只`;
    this.rankLabel.string = String(entry.rankNo);
    this.runnerIcon.source = SummonerRankRules.summonerModelPath(skinId);
    this.runnerIcon.loopAction(ModelActionName.DJ);
  }

  /** The same guest stays, whatever their place is now. */
  updateAnimated(data: Guest): void {
    const [before, after] = [this._data?.entry, data.entry].map(entry => entry?.playerBrief.roleId);
    if (!this._data || before === after) this.data = data;
    else if (before) this.swapSlot(data);
    else this.enter(data);
  }

  /** The guest leaves, and the next one comes if there is one. */
  swapSlot(data: Guest): void {
    this.stopTweens();
    this.node.x = this.homeX;
    tween(this.node)
      .to(SLIDE, { x: this.outX })
      .call(() => this.enter(data))
      .start();
  }

  private enter(data: Guest): void {
    this.data = data;
    if (!data.entry) return;
    this.node.x = this.fromX;
    tween(this.node).to(SLIDE, { x: this.homeX }).start();
  }

  stopTweens(): void {
    stopTweens(this.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.stopTweens();
    this._data = undefined;
  }
}
