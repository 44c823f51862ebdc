import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { powerLine } from '../../player/card/playerLines';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';

export interface MemberRow {
  /** In the team, from 1. */
  pos: number;
  info: PlayerBrief;
  isShowChangePos: boolean;
  changePosFun(pos: number): void;
  isShowKick: boolean;
  kickFun(roleId: number, name: string): void;
}

/** A member of the player's team, with what its captain can do. */
@RegisterClass('TeamUpMemberRow')
export class TeamUpMemberRow extends BaseItem<MemberRow> {
  @field posLb!: GameLabel;
  @field head!: HeadIconComponent;
  @field nameLb!: GameLabel;
  @field fightLb!: GameLabel;
  @field changeBtn!: ColorBtn;
  @field kickBtn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.changeBtn, TouchEventType.Click, () => {
      const { pos, changePosFun } = this.data;
      if (pos !== 1) changePosFun(pos);
    });
    this.listen(this.kickBtn, TouchEventType.Click, () => {
      const { info, kickFun } = this.data;
      kickFun(info.roleId, info.name);
    });
  }

  override onRefresh(): void {
    const { pos, info, isShowChangePos, isShowKick } = this.data;
    this.posLb.string = String(pos);
    this.head.data = { base: info };
    this.nameLb.string = info.name;
    this.fightLb.string = powerLine(info, '战力：');
    this.changeBtn.node.active = isShowChangePos;
    this.kickBtn.node.active = isShowKick;
  }
}
