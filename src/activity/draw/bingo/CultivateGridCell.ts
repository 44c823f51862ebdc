/*
 * Draws one cell of the bingo board from its kind, its state and the look of the festival. Each
 * refresh sets everything anew, so a cell can go from dark to done and back when the board is
 * reset. Between refreshes only `isCovered` changes what is seen: the stage switches it while a
 * runner lands here, and the next refresh clears it.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { NumFormat } from '../../../core/text/NumFormat';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { IconClickType } from '../../../net/entity/IconClickType';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { type BingoCell, CultivateCellType } from './bingoBoard';
import type { BingoLook } from './bingoLooks';

export interface GridCellData extends BingoCell {
  look: BingoLook;
}

const { Normal, Dog, Reward } = CultivateCellType;

/** A cell of the board: one that can be hit, or one at the edge, where its line begins or ends. */
@RegisterClass('CultivateGridCell')
export class CultivateGridCell extends BaseItem<GridCellData> {
  @field ground!: GameSprite;
  @field picture!: GameSprite;
  @field creature!: SpinePlayer;
  @field num!: GameLabel;
  @field gotLb!: GameLabel;
  /** One for each `LineWay`, in their order. */
  @field ways!: Node;

  /**
   * Undefined where the cell carries no reward, or where kind or code is 0. It ignores `isDone`,
   * so the tip still works after the reward has been got.
   */
  private get reward() {
    const [kind, code, num] = this.data.reward ?? [];
    return kind && code ? EntityFactory.Ins.create({ kind, code, num }) : undefined;
  }

  override onRefresh(): void {
    const { kind, isDone, ways, look } = this.data;
    const isGot = kind === Reward && isDone;
    const reward = kind === Reward && !isDone ? this.reward : undefined;
    const thing = isDone ? look.lit : look.dark;
    this.ground.source = ResPath.commonPath(grounds[kind][Number(isDone)]!);
    this.isCovered = false; // whoever stood there is gone
    this.picture.source = reward?.icon ?? (kind === Normal && thing ? ResPath.extPath('item', thing) : '');
    this.num.string = reward ? NumFormat.formatNum(reward.num, 'x') : '';
    this.gotLb.node.active = isGot;
    NodeUtil.setGrey(this.ground.node, isGot);
    // The creature waits at the start until the line is complete and stands at the reward
    // afterwards. The stage refreshes the start when the run begins and the reward cell when it
    // ends, so the creature isn't seen twice.
    this.creature.node.active = isGot || (kind === Dog && !isDone);
    this.creature.source = ResPath.spinePath(look.creature);
    this.creature.node.y = look.feet;
    this.ways.children.forEach((way, i) => {
      // The index of a child is compared with the `LineWay` values: `ways` of [1] shows only the
      // second child, for Right. Reordering the children would draw wrong lines.
      way.active = look.showsLines && ways.includes(i);
    });
  }

  /** The creature stands on it. */
  set isCovered(isCovered: boolean) {
    this.picture.node.active = !isCovered;
  }

  override onTouch(): void {
    if (this.data.kind !== Reward) return;
    const { width, height } = this.node;
    this.reward?.showTip(IconClickType.Detial, { ...this.node.toWorld(), width, height });
  }
}

/** Before, and when it is done. */
const grounds: { readonly [kind in CultivateCellType]: readonly [string, string] } = {
  [Normal]: ['cell_empty', 'socket_green'],
  [Dog]: ['panel', 'panel'],
  [Reward]: ['socket_gold', 'socket_gold'],
};
