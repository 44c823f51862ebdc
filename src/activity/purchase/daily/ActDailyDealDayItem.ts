import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

interface DealDay {
  day: number;
  giftIcon: string;
  /** A skeleton that plays the animation of its own name. */
  giftEffectSource: string;
  status: GoodsState;
  /** The player looks at it. */
  isCurrent: boolean;
  onPick(day: number): void;
}

const GOOD = '#86ffb1';
const BAD = '#ff7955';
const notes: { readonly [state in GoodsState]?: readonly [text: string, color: string] } = {
  [GoodsState.CANGET]: ['可购买', GOOD],
  [GoodsState.LOCKED]: ['未解锁', BAD],
  [GoodsState.UNFINISHED]: ['未开启', BAD],
  [GoodsState.RECEIVED]: ['已购买', GOOD],
};

@RegisterClass('ActDailyDealDayItem')
export class ActDailyDealDayItem extends BaseItem<DealDay> {
  @field giftImg!: GameSprite;
  @field getImg!: Sprite;
  @field selectImg!: Sprite;
  @field dayTxt!: Label;
  @field tipsTxt!: Label;
  @field giftEffect!: SpinePlayer;

  override onRefresh(): void {
    const { day, giftIcon, giftEffectSource, status, isCurrent } = this.data;
    const [note, color] = notes[status]!;
    this.dayTxt.string = `第${day}日`;
    this.tipsTxt.string = note;
    this.tipsTxt.node.color = Color.fromHex(color);
    this.giftImg.source = giftIcon;
    this.getImg.node.active = status === GoodsState.RECEIVED;
    this.selectImg.node.active = isCurrent;
    this.giftEffect.source = giftEffectSource;
    if (giftEffectSource) this.giftEffect.play(giftEffectSource.slice(giftEffectSource.lastIndexOf('/') + 1), true);
  }

  override onTouch(): void {
    this.data.onPick(this.data.day);
  }
}
