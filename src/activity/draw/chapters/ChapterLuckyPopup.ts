/*
 * Announces either luck or the rewards of an answer, and tells its opener when it closes. Whether
 * rewards are given decides the title and whether the luck picture is seen. The picture getter
 * serves both refresh and onClose, so the opener gets the picture by the same choice as the
 * dialog.
 */
import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import { luckIcons } from './chapterLooks';
import { type ChapterConfig, type ChapterData, LuckyEffectKind, moveCostIn } from './chapters';
import { sampleChapterData, sampleChapters } from './sampleChapters';

interface LuckyArgs extends ActArgs {
  text: string;
  /** What luck has brought. */
  effect?: LuckyEffectKind;
  /** What an answer has brought. */
  rewards?: readonly Thing[];
  /** However it is closed, with the picture of the luck. */
  onClosed?(picture: string): void;
}

/** Something good has happened on the way: luck, or the right answer. */
@RegisterClass('ChapterLuckyPopup')
export class ChapterLuckyPopup extends BaseActPopup<ChapterConfig, ChapterData, LuckyArgs> {
  private readonly title = this.c('title', GameLabel);
  private readonly luck = this.g('luck');
  private readonly luckIcon = this.c('luckIcon', GameSprite);
  private readonly text = this.c('text', ImageRichText);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly okBtn = this.c('okBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    // Both buttons merely close; the callback sits in onClose and so covers either of them.
    for (const button of [this.okBtn, this.closeBtn]) this.listen(button, TouchEventType.Click, this.close);
  }

  protected override onClose(): void {
    // The picture is worked out again here, and is handed on even when rewards were shown and the
    // luck picture was hidden.
    this.args.onClosed?.(this.picture);
  }

  override refresh(args?: LuckyArgs): void {
    super.refresh(args);
    const { text, rewards } = this.args;
    // Only missing rewards mean luck: an empty list still counts as rewards.
    this.title.string = rewards ? '获得奖励' : '幸运事件';
    this.luck.active = !rewards;
    this.luckIcon.source = this.picture;
    this.text.string = text;
    // Assigned in both cases, so that for luck undefined replaces the things of an earlier
    // refresh.
    this.rewards.things = rewards;
  }

  /**
   * Double and discount have icons of their own. Any other effect, or none, takes the icon of what
   * a move costs, found by the first two values of the cost. Without a config, a cost or an entity
   * the result is an empty string.
   */
  private get picture(): string {
    const { effect } = this.args;
    if (effect === LuckyEffectKind.Double) return luckIcons.double;
    if (effect === LuckyEffectKind.Discount) return luckIcons.discount;
    const [cost] = moveCostIn(this.info?.config);
    return (cost && EntityFactory.Ins.createByType(cost[0], cost[1])?.icon) ?? '';
  }
}

// With an effect and no rewards, the sample shows the luck side.
sampleArgs(ChapterLuckyPopup, () => ({
  ...sampleAct(EATYE.Act348, sampleChapters, sampleChapterData),
  text: '喜鹊在枝头报喜，接下来三次开启宝箱，奖励翻倍！',
  effect: LuckyEffectKind.Double,
}));
