import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { GameSprite } from '../../widgets/GameSprite';

interface ItemCount {
  kind: number;
  code: number;
  /** Of one that somebody owns. */
  uuid?: string;
  /** Without it no number is shown. */
  num?: number | null;
}

/** A thing and how many there are of it. Only another thing changes the picture. */
@RegisterClass('ItemCountIcon')
export class ItemCountIcon extends BaseComponent {
  @field icon!: GameSprite;
  @field num?: Label;
  /** Of the thing that the picture shows. */
  private key = '';

  set data(data: ItemCount | undefined) {
    if (!data) return;
    const { kind, code, uuid, num } = data;
    const key = `${kind}_${uuid || code}`;
    if (key !== this.key) this.icon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.key = key;
    if (!this.num) return;
    const hasNum = num !== undefined && num !== null;
    this.num.node.active = hasNum;
    if (hasNum) this.num.string = NumFormat.formatNum(num, 'x');
  }
}
