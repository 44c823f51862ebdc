import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { NumeralFormat } from '../../../core/text/NumeralFormat';
import { GoodsState } from '../../../data/GoodsState';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { PackDay } from './claimPack';

interface ClaimDay {
  day: PackDay;
  status: GoodsState;
  /** The first one that can be claimed. */
  isNext: boolean;
  claim(): void;
}

const GLOW = 'res/spine/prize_light/idle';
/** Of a reward, with the gap to the next one. */
const [STEP, GAP] = [118, 8];
/** Pixels across. */
const ROOM = 216;
const CLAIMED = ResPath.commonPath('tick');
const colors: { readonly [state in GoodsState]?: string } = {
  [GoodsState.CANGET]: '#fdff70',
  [GoodsState.UNFINISHED]: '#ffe2ac',
  [GoodsState.RECEIVED]: '#b4b4b4',
};

@RegisterClass('ActDailyClaimDayItem')
export class ActDailyClaimDayItem extends BaseItem<ClaimDay> {
  @field bg!: GameSprite;
  @field caption!: Label;
  @field rewards!: LayoutListView<EffectIconItem>;
  @field btn_get!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn_get, TouchEventType.Click, () => this.data.claim());
  }

  override onRefresh(): void {
    const { day, status, isNext } = this.data;
    const [number, rewards] = day;
    const isDue = status === GoodsState.CANGET;
    const isClaimed = status === GoodsState.RECEIVED;
    this.bg.source = ResPath.commonPath(isNext ? 'row_light_selected' : 'row');
    this.caption.string = isDue ? '点击下方领取' : `第${NumeralFormat.toChineseNumeral(number)}天领取`;
    this.caption.node.color = Color.fromHex(colors[status]!);
    this.btn_get.node.active = isDue;
    this.rewards.items = EntityConfigUtil.toEntityRecords(rewards).map(vo => ({
      vo,
      effect: isDue ? GLOW : '',
      setGrey: isClaimed,
      chosen: isClaimed,
      choseSource: CLAIMED,
    }));
    this.fitRewards();
  }

  /** They lie in a square, which is always as large as that of four. */
  private fitRewards(): void {
    const { node, items } = this.rewards;
    node.width = Math.max(2, Math.ceil(Math.sqrt(items.length))) * STEP - GAP;
    node.setScale(ROOM / node.width);
  }
}
