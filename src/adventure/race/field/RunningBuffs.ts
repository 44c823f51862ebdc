import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { stopTweens, tween } from '../../../engine/tween';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import type { AdvBuffItem } from './AdvBuffItem';
import { buffLook } from './buffLook';

/** Seconds. */
const TIP_TIME = 3;
const RISE_TIME = 0.5;
const RISE = 100;

/** The buffs of the player's team. A tap tells what one does; a new one is announced. */
@RegisterClass('RunningBuffs')
export class RunningBuffs extends NodePanel {
  private readonly list = this.c('Allbuff', LayoutListView<AdvBuffItem>);
  private readonly tip = this.g('buffTip');
  private readonly tipText = this.c('lb_buffTip', GameLabel);
  private readonly gained = this.g('gained');
  private readonly gainedName = this.c('lb_gainedName', GameLabel);
  private readonly gainedValue = this.c('lb_gainedValue', GameLabel);
  private gainedY = 0;
  private tipTimer = 0;
  private shown = '';

  protected override onInit(): void {
    this.gainedY = this.gained.y;
  }

  protected override onShow(): void {
    this.tip.active = this.gained.active = false;
    this.listen(AdvModule.Ins, AdvModuleEventType.BuffsChanged, () => this.refresh());
    this.listen(AdvModule.Ins, AdvModuleEventType.BuffGained, this.announce);
    const timer = TimerMgr.Ins.loop(1, () => this.refresh());
    this.untilHidden(() => {
      TimerMgr.Ins.remove(timer);
      TimerMgr.Ins.remove(this.tipTimer);
      stopTweens(this.gained);
    });
  }

  /** Those that are over are left out. */
  override refresh(): void {
    const running = AdvModule.Ins.buffList.filter(({ endDt }) => endDt > TimeMgr.Ins.serverTime());
    const shown = JSON.stringify(running);
    if (shown === this.shown) return;
    this.shown = shown;
    this.list.items = running.map(({ id, endDt }) => ({
      icon: buffLook(id).icon,
      endDt,
      onTap: () => this.explain(id, endDt),
    }));
  }

  private explain(id: number, endDt: number): void {
    const { name, value } = buffLook(id);
    const left = TimeMgr.Ins.formatDuration(endDt - TimeMgr.Ins.serverTime());
    this.tipText.string = `${name}${value},剩余${left}`;
    this.tip.active = true;
    TimerMgr.Ins.remove(this.tipTimer);
    this.tipTimer = TimerMgr.Ins.once(TIP_TIME, () => {
      this.tip.active = false;
    });
  }

  private announce(): void {
    const { gained, gainedY: y } = this;
    const { name, value } = buffLook(AdvModule.Ins.newBuffId);
    this.gainedName.string = name;
    this.gainedValue.string = value;
    stopTweens(gained);
    gained.active = true;
    gained.y = y;
    tween(gained)
      .to(RISE_TIME, { y: y + RISE })
      .delay(RISE_TIME)
      .set({ active: false })
      .start();
  }
}
