import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { BtnColor } from '../../data/BtnColor';
import { SlotFeature } from '../../data/GameConst';
import { Quality, QualityFrame } from '../../data/Quality';
import { field } from '../../engine/fields';
import { powerLine } from '../../player/card/playerLines';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import type { PlayerInfo } from '../../player/RoleMsg';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { FriendModule } from './FriendModule';
import type { CanInfo } from './FriendMsg';
import type { FriendRow } from './friendRows';
import { TributeTable } from './TributeTable';
import { CanType, canTypeOf, refusalOf, tributeTexts } from './tribute';

/** By the tribute's level; the others have the first one's. */
const frames: Partial<Record<number, Quality>> = { 2: Quality.Purple, 3: Quality.Red };

const now = () => TimeMgr.Ins.serverTime();

/** 贡品: the tribute of a player, who holds it, and what one can do about it. */
@RegisterClass('TributeRowItem')
export class TributeRowItem extends BaseComponent {
  @field can_bg!: GameSprite;
  @field can_img!: GameSprite;
  @field lb_canName!: GameLabel;
  @field lb_holder!: GameLabel;
  @field lb_status!: GameLabel;
  @field btn_occupy!: ColorBtn;
  private row?: FriendRow;
  /** Who is looked up: all cells hear of all players. */
  private asked = '';
  private timer = 0;

  private get can(): CanInfo | undefined {
    return this.row?.canInfo?.canInfo;
  }

  override onLoad(): void {
    super.onLoad();
    this.btn_occupy.on(TouchEventType.Click, this.onOccupy, this);
  }

  /** What is known of a player is told at once, so that the row is drawn only while it listens. */
  override onEnable(): void {
    super.onEnable();
    this.listen(RoleModule.Ins, RoleModuleEventType.playerInfo, this.onPlayer);
    this.redraw();
  }

  override onDisable(): void {
    super.onDisable();
    TimerMgr.Ins.remove(this.timer);
  }

  show(row: FriendRow): void {
    this.row = row;
    if (this.isLive) this.redraw();
  }

  private redraw(): void {
    const { row, can } = this;
    if (!row) return;
    TimerMgr.Ins.remove(this.timer);
    this.asked = '';
    const tribute = TributeTable.get(can?.level ?? 0);
    this.can_bg.source = QualityFrame[frames[can?.level ?? 0] ?? Quality.Green]!;
    this.can_img.source = tribute ? ResPath.iconPath(tribute.icon) : '';
    this.lb_canName.string = tribute?.name ?? row.vo.role.name ?? '';
    this.lb_holder.string = this.lb_status.string = '';
    this.offer(BtnColor.CLAIM, '占 领');
    if (!can?.level) return;
    this.showHolder(can);
    this.showState(can);
  }

  // ---------------------------------------------------------------- who holds it, else whose it is

  private showHolder({ roleId: holder, level }: CanInfo): void {
    const { role } = this.row!.vo;
    if (holder && holder === RoleModule.Ins.info?.roleId) this.nameHolder(RoleModule.Ins.info);
    else if (holder) this.lookUp(holder, SlotFeature[level], 10);
    else if (role.name && role.power) this.nameHolder(role);
    else this.lookUp(this.row!.itemKey, 0, 180);
  }

  private nameHolder(player: { name?: string; power?: number }): void {
    this.lb_holder.string = `${player.name}  ${powerLine(player)}`;
  }

  private lookUp(roleId: number, lineup = 0, maxAge = 0): void {
    this.asked = `${this.node.uuid} ${roleId} ${lineup}`;
    RoleModule.Ins.queryPlayer(roleId, lineup, maxAge, this.asked);
  }

  private onPlayer(_: RoleModule, [{ base }, asked]: [PlayerInfo, string]): void {
    if (base && this.asked && asked === this.asked) this.nameHolder(base);
  }

  // ---------------------------------------------------------------- what one can do

  private showState(can: CanInfo): void {
    const isOver = can.roleId > 0 && can.openDt > 0 && can.openDt <= now();
    switch (canTypeOf(can, now(), RoleModule.Ins.info?.roleId ?? 0)) {
      case CanType.MAKING:
        this.offer(BtnColor.INACTIVE, '制作中', false);
        this.countTo(can.refreshDt, tributeTexts.making);
        break;
      case CanType.EMPTY:
        this.offer(BtnColor.CLAIM, '可抢夺');
        this.lb_status.string = tributeTexts.free;
        break;
      default:
        if (isOver) {
          this.btn_occupy.node.active = false;
          this.lb_status.string = tributeTexts.waiting;
        } else if (can.openDt) this.showOccupied(can);
    }
  }

  private showOccupied({ roleId, openDt }: CanInfo): void {
    if (roleId === RoleModule.Ins.info?.roleId) this.offer(BtnColor.INACTIVE, '已占领');
    else this.offer(BtnColor.SEIZE, '可抢夺');
    this.countTo(openDt, tributeTexts.occupied);
  }

  private offer(color: BtnColor, caption: string, enabled = true): void {
    this.btn_occupy.node.active = true;
    this.btn_occupy.enabled = enabled;
    this.btn_occupy.color = color;
    this.btn_occupy.string = caption;
  }

  private countTo(time: number, textOf: (left: number) => string): void {
    const show = () => {
      const left = time - now();
      if (left > 0) this.lb_status.string = textOf(left);
      else this.redraw();
    };
    this.timer = TimerMgr.Ins.loop(1, show);
    show();
  }

  private onOccupy(): void {
    const { can, row } = this;
    const refusal = refusalOf(can, FriendModule.Ins.heldCans, RoleModule.Ins.info?.roleId ?? 0);
    if (refusal) toast.show(refusal);
    else UIMgr.Ins.open('TributeInfoPopup', ViewLayerType.Window, { canInfo: can, ownerId: row!.itemKey });
  }
}
