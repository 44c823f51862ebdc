import { RegisterClass } from '../../../core/base/RegisterClass';
import { NodePoolType } from '../../../core/pool/NodePoolType';
import type { PointLike } from '../../../engine/math';
import { RisingTextLayer } from './RisingTextLayer';

/** White for most, green for what makes the unit stronger, red for what makes it weaker. */
const colors = ['#ffffff', '#91e14d', '#f44b29'] as const;

/** The names of buffs, as units get them. */
@RegisterClass('BuffTextLayer')
export class BuffTextLayer extends RisingTextLayer {
  protected override readonly poolType = NodePoolType.BattleMsgText;
  protected override readonly height = 102;

  override addMsg(text: string, style: number, pos: PointLike): void {
    this.add('', { word: text, wordColor: colors[style] ?? colors[0] }, pos);
  }
}
