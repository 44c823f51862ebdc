import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { SoundName } from '../../data/SoundName';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { FloatNumTip } from '../score/FloatNumTip';
import type { TileMatchSkin } from './tileMatchSkins';

/** So many pieces at once are a great throw. */
const GREAT = 4;

/** Stands above the board, and is what the pieces are thrown at. */
@RegisterClass('TileMatchFoe')
export class TileMatchFoe extends BaseComponent {
  @field model!: SpinePlayer;
  @field glow!: SpinePlayer;
  @field smallHit!: SpinePlayer;
  @field bigHit!: SpinePlayer;
  /** Shows points, see `FloatNumTip`. */
  @field tip!: Node;

  /** One that has just been hit goes on with that. */
  show({ model, quality, glow }: TileMatchSkin): void {
    if (model === this.model.source) return;
    this.model.spineQuality = quality;
    this.model.source = model;
    this.model.play('daiji', true);
    this.glow.source = glow;
    this.glow.play('daiji', true);
  }

  strike(count: number, points: number): void {
    const { model, smallHit, bigHit } = this;
    const isGreat = count >= GREAT;
    AudioMgr.Ins.playSound(SoundName.Collect);
    model.playOnce('shouji', () => model.play('daiji', true));
    const hit = isGreat ? bigHit : smallHit;
    this.clearHits();
    hit.node.active = true;
    hit.playOnce('idle', () => this.clearHits());
    const tip = PoolMgr.Ins.impl(FloatNumTip);
    tip.init(this.tip);
    tip.setNum(count, points, this.node, { posy: 80 });
  }

  private clearHits(): void {
    this.smallHit.node.active = this.bigHit.node.active = false;
  }

  override onDisable(): void {
    super.onDisable();
    this.clearHits();
  }
}
