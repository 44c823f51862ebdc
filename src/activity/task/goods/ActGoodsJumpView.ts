import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { type GoodsRow, thingsOf } from './goodsJump';
import { sampleGoods } from './sampleGoods';

/** Shows goods of a shop, and leads there. */
@RegisterClass('ActGoodsJumpView')
export class ActGoodsJumpView extends BaseActView<readonly GoodsRow[]> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly list = this.c('list', ScrollListView<ItemIcon>);
  readonly goBtn = this.c('btn_go', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.list.items = thingsOf(this.rows);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => JumpMgr.Ins.jumpTo(this.rows[0]?.[2]));
  }

  private get rows(): readonly GoodsRow[] {
    return listOf(this.info?.config);
  }
}

sampleArgs(ActGoodsJumpView, () => sampleAct(EATYE.Act111, sampleGoods, {}));
