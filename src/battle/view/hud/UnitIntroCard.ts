import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimerMgr } from '../../../core/time/TimerMgr';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import { heroModelPath } from '../../../hero/heroModelPath';
import { ModelActionName, SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { SpineQualityType } from '../../../ui/widgets/SpinePlayer';
import { unitModel } from '../../unitModel';
import { BattleModule } from '../BattleModule';
import { BattleModuleEventType } from '../BattleModuleEventType';

export interface UnitIntroArgs {
  /** In `HeroTable`. */
  code: number;
}

// Seconds.
const MOVE = 0.3;
const SQUASH = 0.16;
const SHOWN_FOR = 3;
const LEAVE = 0.6;

const MODEL_SCALE = 2.3;

/** Introduces an enemy: it jumps onto its card, strikes once, and the card leaves by itself. */
@RegisterClass('UnitIntroCard')
export class UnitIntroCard extends View<UnitIntroArgs> {
  override closeSound = false;
  override coverNotch = true;
  override blockInput = false;
  private readonly desc_gp = this.g('desc_gp');
  private readonly bg_img = this.g('bg_img');
  private readonly name_gp = this.g('name_gp');
  /** The words of the card. */
  private readonly moving = this.g('moving');
  private readonly model = this.c('model', SpineModelComponent);
  private readonly nameLabel = this.c('nameLabel', GameLabel);
  private readonly titleLabel = this.c('titleLabel', GameLabel);
  private tweens: Tween[] = [];
  private timer = 0;
  private isLeaving = false;

  override onOpen(): void {
    if (this.isShown) this.enter();
  }

  override refresh({ code } = this.args): void {
    const { name = '', description = '', spine = '', highQuality = 0 } = unitModel(code) ?? {};
    this.nameLabel.string = name;
    this.titleLabel.string = description;
    this.model.spineQuality = highQuality === 1 ? SpineQualityType.HIGH : SpineQualityType.NORMAL;
    this.model.source = heroModelPath(spine);
  }

  protected override onShow(): void {
    this.enter();
    this.untilHidden(() => this.stop());
  }

  protected override onClose(): void {
    BattleModule.Ins.emit(BattleModuleEventType.IntroViewClosed, this.args.code);
  }

  private stop(): void {
    for (const each of this.tweens.splice(0)) each.stop();
    TimerMgr.Ins.remove(this.timer);
  }

  private run(...tweens: Tween[]): void {
    for (const each of tweens) this.tweens.push(each.start());
  }

  private enter(): void {
    const { model, moving, bg_img, name_gp } = this;
    this.stop();
    this.isLeaving = false;
    moving.x = -544;
    bg_img.x = 720;
    name_gp.opacity = 0;
    model.node.setPosition(0, -600);
    model.node.setScale(MODEL_SCALE);
    model.loopAction(ModelActionName.DJ, true);
    this.run(
      tween(moving).to(MOVE, { x: -125 }, { easing: 'backOut' }),
      tween(bg_img).to(MOVE, { x: 0 }, { easing: 'backOut' }),
      tween(name_gp).delay(MOVE).to(MOVE, { opacity: 255 }),
      tween(model.node)
        .to(MOVE, { y: -70 })
        .call(node => this.land(node)),
    );
  }

  private land(model: Node): void {
    const squash = tween(model);
    [0.5, 1, 0.7, 1].forEach((share, i) => {
      squash.to(SQUASH, { scaleY: MODEL_SCALE * share }, { easing: i % 2 ? 'sineOut' : 'sineIn' });
    });
    this.run(
      NodeUtil.shake(this.desc_gp, 1, 20, 5, 2),
      squash.call(() => this.model.playActionOnce(ModelActionName.GJ)),
    );
    this.timer = TimerMgr.Ins.once(SHOWN_FOR, () => this.close());
  }

  /** It leaves the way it came. */
  override close(destroy?: unknown): void {
    if (this.isLeaving) return;
    if (!this.isShown || destroy === true) {
      super.close(destroy);
      return;
    }
    this.isLeaving = true;
    TimerMgr.Ins.remove(this.timer);
    const leave = { easing: 'backIn' } as const;
    this.run(
      tween(this.moving).delay(MOVE).to(MOVE, { x: 544 }, leave),
      tween(this.model.node).delay(MOVE).to(MOVE, { x: 544 }, leave),
      tween(this.bg_img).delay(MOVE).to(MOVE, { x: -720 }, leave),
      tween(this.name_gp).to(MOVE, { opacity: 0 }),
    );
    this.timer = TimerMgr.Ins.once(LEAVE, () => super.close());
  }
}

sampleArgs(UnitIntroCard, () => ({ code: 41000906 }));
