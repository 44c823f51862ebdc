import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { stopTweens, tween } from '../../engine/tween';
import { RoleModule } from '../../player/RoleModule';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FriendModule } from './FriendModule';
import { FriendModuleEventType } from './FriendModuleEventType';
import { FriendProxy } from './FriendProxy';
import type { HeldCan } from './FriendTributes';
import { TributeTable } from './TributeTable';
import { MOST_HELD, tributeTexts } from './tribute';

/** Their names are numbered from 0. */
export const slotNumbers: readonly number[] = Array.from({ length: MOST_HELD }, (_, i) => i);

const leftOf = ({ canInfo }: HeldCan) => canInfo.openDt - TimeMgr.Ins.serverTime();

/** 我的贡品: what the player holds, and how long until it can be opened. */
export class HeldCansPanel extends NodePanel {
  private readonly slots = slotNumbers.map(i => this.c(`gp_can${i}`, ScaleButton));
  private readonly icons = slotNumbers.map(i => this.c(`canIcon${i}`, GameSprite));
  private readonly readyMarks = slotNumbers.map(i => this.g(`canReady${i}`));
  private readonly bars = slotNumbers.map(i => this.c(`canBar${i}`, ProgressBarEx));
  private readonly times = slotNumbers.map(i => this.c(`canTime${i}`, GameLabel));
  private readonly lb_noCans = this.g('lb_noCans');

  protected override onShow(): void {
    this.listen(FriendModule.Ins, FriendModuleEventType.CanChanged, () => this.refresh());
    for (const i of slotNumbers) this.listen(this.slots[i]!, TouchEventType.Click, () => this.onSlot(i));
    this.everySecond(() => this.tick());
    this.untilHidden(() => {
      for (const { node } of this.icons) stopTweens(node);
    });
    this.refresh();
  }

  override refresh(): void {
    for (const i of slotNumbers) this.showSlot(i, FriendModule.Ins.heldCans[i]);
    this.lb_noCans.active = !FriendModule.Ins.heldCans.length;
  }

  private showSlot(i: number, held?: HeldCan): void {
    const { node } = this.icons[i]!;
    stopTweens(node);
    node.angle = 0;
    const isReady = held !== undefined && leftOf(held) <= 0;
    const icon = TributeTable.get(held?.canInfo.level ?? 0)?.icon;
    this.icons[i]!.source = icon ? ResPath.iconPath(icon) : '';
    this.readyMarks[i]!.active = isReady;
    this.bars[i]!.node.active = held !== undefined && !isReady;
    this.times[i]!.string = isReady ? tributeTexts.ready : '';
    if (isReady) shake(node);
    else if (held) this.showTime(i, held);
  }

  private showTime(i: number, held: HeldCan): void {
    const left = leftOf(held);
    const { totalDt } = held.canInfo;
    this.bars[i]!.init(Math.max(0, totalDt - left), totalDt);
    this.times[i]!.string = tributeTexts.held(left);
  }

  /** For a second, it is seen that no time is left. */
  private tick(): void {
    for (const [i, held] of FriendModule.Ins.heldCans.entries()) {
      if (!this.bars[i]?.node.active) continue;
      if (leftOf(held) >= 0) this.showTime(i, held);
      else this.showSlot(i, held);
    }
  }

  private onSlot(i: number): void {
    const held = FriendModule.Ins.heldCans[i];
    if (!held) toast.show(tributeTexts.emptySlot);
    else if (leftOf(held) <= 0) FriendProxy.Ins.openCan({ level: held.canInfo.level });
    else {
      const ownerId = RoleModule.Ins.info?.roleId;
      UIMgr.Ins.open('TributeInfoPopup', ViewLayerType.Window, { canInfo: held.canInfo, ownerId });
    }
  }
}

function shake(node: Parameters<typeof stopTweens>[0] & { angle: number }): void {
  const swing = tween(node).to(0.1, { angle: 5 }).to(0.1, { angle: -5 }).repeat(3);
  tween(node).sequence(swing).to(0.1, { angle: 0 }).delay(0.4).repeatForever().start();
}
