import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { VipLevelTable } from './vipTables';

export interface VipLevelTab {
  level: number;
  /** The player's. */
  curLevel: number;
  selected: boolean;
  /** Set when the level's gift was bought. */
  buyInfo?: unknown;
}

const titleColors = { selected: Color.fromHex('#ffffff'), normal: Color.fromHex('#fee0c2') };
const DOT = { x: 80, y: 25, scale: 0.8 };

/** One VIP level in a list of them. A red dot says that its gift can be bought. */
@RegisterClass('VipLevelItem')
export class VipLevelItem extends BaseItem<VipLevelTab> {
  @field normalBg!: Node;
  @field selectedBg!: Node;
  @field title!: GameLabel;
  @field lock!: Node;
  @field levelNum!: GameLabel;

  override get selected(): boolean {
    return Boolean(this.data?.selected);
  }

  override set selected(selected: boolean) {
    if (!this.data) return;
    this.data.selected = selected;
    this.onRefresh();
  }

  override onRefresh(): void {
    const { level, curLevel, selected, buyInfo } = this.data;
    this.selectedBg.active = selected;
    this.normalBg.active = !selected;
    this.title.node.color = selected ? titleColors.selected : titleColors.normal;
    this.title.string = level === curLevel ? '当前' : `VIP${level}`;
    this.levelNum.string = VipLevelTable.get(level) ? String(level) : '';
    this.lock.active = level > curLevel;
    if (buyInfo || level > curLevel) RedDotMgr.Ins.hideSimpleDot(this.node);
    else RedDotMgr.Ins.showSimpleDot(this.node, DOT, DOT.scale);
  }

  override onEnable(): void {
    super.onEnable();
    if (this.data) this.onRefresh();
  }

  override onDisable(): void {
    super.onDisable();
    RedDotMgr.Ins.hideSimpleDot(this.node);
  }
}
