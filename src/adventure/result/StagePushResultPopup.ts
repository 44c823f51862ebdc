import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TickMgr } from '../../core/time/TickMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { type OfflineR, RiskMsg } from '../RiskMsg';
import { BRINGERS, StagePushRun } from './StagePushRun';

interface StagePushArgs {
  s2c: OfflineR;
  /** The stage that was reached. */
  curSectionID: number;
}

/** Shown when the server doesn't say what there was. */
const usualRewards = [
  [3, 30000116, 100],
  [3, 30000117, 23],
  [3, 30000118, 5],
  [3, 30000119, 1],
] as const;

/** Seconds. */
const FIRST_MONSTER = 0.7;
const ICON_FLIGHT = 0.3;

/** The stages that were passed while the player was away: the hero runs through the monsters once more. */
@RegisterClass('StagePushResultPopup')
export class StagePushResultPopup extends PopupView<StagePushArgs> {
  private readonly intro = this.c('effect3', SpinePlayer);
  private readonly groups = ['top', 'middle'].map(name => this.g(name));
  private readonly lb_from = this.c('lb_from', GameLabel);
  private readonly lb_to = this.c('lb_to', GameLabel);
  private readonly lb_progress = this.c('lb_progress', GameLabel);
  private readonly hero = this.c('hero', SpinePlayer);
  private readonly monsters = this.g('monsters');
  private readonly monster = this.g('monster');
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly icons = this.g('icons');
  private readonly icon = this.g('flyIcon');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private run?: StagePushRun;
  private sent = 0;
  private arrived = 0;

  protected override onInit(): void {
    for (const template of [this.monster, this.icon]) template.removeFromParent();
  }

  protected override onDestroy(): void {
    for (const template of [this.monster, this.icon]) template.destroy();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, () => this.close(true));
    for (const group of this.groups) group.opacity = 0;
    this.icons.opacity = 0;
    this.sent = 0;
    this.arrived = 0;
    this.intro.setKeyEventListener((name, text) => this.onIntroEvent(name, text));
    // an intro that says nothing is followed by the run
    this.intro.setCompletionListener(() => {
      if (this.run) return;
      this.start();
      this.showIcons();
    });
    this.intro.play('idle1', false, true);
  }

  protected override onHide(): void {
    this.leaveIntro();
    if (this.run) TickMgr.Ins.removeTicker(this.run);
    this.run?.clear();
    this.run = undefined;
    this.showAmounts(true);
    for (const icon of [...this.icons.children]) icon.destroy();
  }

  override refresh({ s2c, curSectionID } = this.args): void {
    const { rewardInfo } = s2c;
    this.rewards.things = rewardInfo ? RewardParser.Ins.entitiesIn(rewardInfo)?.entites : usualRewards;
    this.lb_from.string = `第${curSectionID - s2c.stage}关`;
    this.lb_to.string = `第${curSectionID}关`;
    this.lb_progress.string = `闯关进度：${s2c.stage}`;
  }

  // ---------------------------------------------------------------- the run

  /** The intro tells what happens when. */
  private onIntroEvent(name: string, text: string): void {
    const { run } = this;
    if (name === 'paobu' && !text) this.start();
    if (name === 'daiji') this.hero.play('paobu3', true);
    if (name === 'tanhao') {
      if (run) Object.assign(run, { isMoving: false, isPaused: true });
      this.showIcons();
    }
    if (name === 'paobu2') {
      if (run) Object.assign(run, { isMoving: true, isPaused: false });
      this.hero.play('paobu', true);
      this.leaveIntro();
    }
  }

  private leaveIntro(): void {
    this.intro.setKeyEventListener(undefined);
    this.intro.setCompletionListener(undefined);
  }

  private start(): void {
    if (this.run) return;
    for (const group of this.groups) group.opacity = 255;
    this.hero.play('paobu', true);
    const onAllBrought = () => {
      this.hero.play('paobu', true);
      this.leaveIntro();
    };
    const run = new StagePushRun(this.monster, this.monsters, monster => this.sendIcon(monster), onAllBrought);
    this.run = run;
    TickMgr.Ins.addTicker(run);
    const timer = TimerMgr.Ins.once(FIRST_MONSTER, () => {
      run.isMoving = true;
    });
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  // ---------------------------------------------------------------- what the monsters bring

  /** From now on the amounts are what the monsters are about to bring. */
  private showIcons(): void {
    this.icons.opacity = 255;
    this.sent = 0;
    this.showAmounts(false);
  }

  private showAmounts(isShown: boolean): void {
    for (const cell of this.rewards.node.getComponentsInChildren(ItemIcon)) cell.showNum = isShown;
  }

  private sendIcon(monster: Node): void {
    const cell = this.rewards.itemComponentAt(this.sent++ % this.rewards.items.length);
    if (!cell) return;
    const node = instantiate(this.icon);
    this.icons.addChild(node);
    node.getComponent(ItemIcon)!.data = cell.data;
    const { x, y } = this.icons.toLocal(monster.toWorld());
    node.setPosition(x + 50, y + 50);
    const { x: toX, y: toY } = this.icons.toLocal(cell.node.toWorld());
    tween(node)
      .to(ICON_FLIGHT, { x: toX, y: toY, scaleX: 0.6, scaleY: 0.6 })
      .call(() => {
        node.destroy();
        if (++this.arrived === BRINGERS) this.showAmounts(true);
      })
      .start();
  }
}

sampleArgs(StagePushResultPopup, () => {
  const thing = (code: number, num: number) => ({ kind: 3, code, num });
  const rewardInfo = { items: [thing(30000002, 23), thing(30000018, 2), thing(30000024, 1)] };
  return {
    s2c: ProtoCodec.create(RiskMsg.commands.offline.in.message, { stage: 4, rewardInfo }),
    curSectionID: 12,
  };
});
