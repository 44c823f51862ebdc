import { RegisterClass } from '../../../core/base/RegisterClass';
import { PickUtil } from '../../../core/math/PickUtil';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { tween } from '../../../engine/tween';
import { ModelActionName, SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { NodePanel } from '../../../ui/view/NodePanel';

/** Seconds. */
const PAUSE = 1.3;
const BLOW_TIME = 0.3;

const DASH = 70;

/** Figures that fight without end, as long as there is no battle to show. */
@RegisterClass('HomeSkirmish')
export class HomeSkirmish extends NodePanel {
  private readonly heroes = [0, 1, 2].map(i => this.c(`hero${i}`, SpineModelComponent));
  private readonly monsters = [0, 1, 2].map(i => this.c(`monster${i}`, SpineModelComponent));
  private isHeroesTurn = false;

  protected override onShow(): void {
    const timer = TimerMgr.Ins.loop(PAUSE, () => this.strike());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  private strike(): void {
    const hero = PickUtil.random(this.heroes)!;
    const monster = PickUtil.random(this.monsters)!;
    this.isHeroesTurn = !this.isHeroesTurn;
    const [attacker, victim, x] = this.isHeroesTurn ? [hero, monster, DASH] : [monster, hero, -DASH];
    attacker.playActionOnce(ModelActionName.GJ);
    tween(attacker.node).by(BLOW_TIME, { x }).delay(BLOW_TIME).by(BLOW_TIME, { x: -x }).start();
    victim.scheduleOnce(() => victim.playActionOnce(ModelActionName.SK), BLOW_TIME);
  }
}
