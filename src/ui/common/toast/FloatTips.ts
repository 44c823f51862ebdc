import { single } from '../../../core/base/single';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { Color } from '../../../engine/Color';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { UIMgr } from '../../view/UIMgr';
import { FloatTipRecord } from './FloatTipRecord';
import { RisingTips } from './RisingTips';

/** Of two notices that follow each other. */
const NAME_COLORS = { blue: Color.fromNumber(0x4ba8f7), pink: Color.fromNumber(0xf97a9e) };

/** "Somebody has bought something": notices that rise over a screen. */
export class FloatTips extends RisingTips<FloatTipRecord> {
  static get Ins() {
    return single(FloatTips);
  }

  constructor() {
    super(2);
  }

  /** Begins at a world position. Without a parent it hangs above everything. */
  showPurchase(
    buyer: string,
    itemName: string,
    isBlue: boolean,
    position: PointLike,
    parent: Node | undefined = UIMgr.Ins.getLayerNode(ViewLayerType.PopTip),
    toY = 50,
  ): void {
    if (!parent) return;
    const record = PoolMgr.Ins.impl(FloatTipRecord);
    record.toY = toY;
    record.nameLabel.string = buyer;
    record.nameLabel.node.color = isBlue ? NAME_COLORS.blue : NAME_COLORS.pink;
    record.textLabel.string = `购买了${itemName}`;
    this.fly(record, parent, position);
  }
}
