import { ResPath } from '../../core/res/ResPath';
import { TimerMgr } from '../../core/time/TimerMgr';
import { SoundName } from '../../data/SoundName';
import { stopTweens, tween } from '../../engine/tween';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SReward } from '../../net/records/SReward';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export interface Result {
  hasWon: boolean;
  title: string;
  /** Only shown: whoever opens the window has credited it. */
  reward?: SReward;
}

/** Seconds until all can be read. Whoever still taps as in the game doesn't close it before. */
const UNROLLED = 0.5;
/** Above and below what the panel holds. */
const MARGIN = 36;
/** Of the header, above the panel. */
const RISE = 160;
/** Where the header stands when there is nothing to hold. */
const ALONE = 120;

/**
 * Base of the windows that end a small game: a burst of light, then a panel unrolls below the header with the rewards and
 * whatever the window adds. Its nodes come from `resultWindow`.
 */
export abstract class ResultWindow<Args> extends View<Args> {
  override coverNotch = true;
  private readonly closeArea = this.g('closeArea');
  private readonly closeTip = this.g('closeTip');
  private readonly panel = this.g('panel');
  private readonly content = this.g('content');
  private readonly rewardArea = this.g('rewardArea');
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly header = this.g('header');
  private readonly title = this.c('title', GameLabel);
  private readonly light = this.g('light');
  private readonly burst = this.c('burst', SpinePlayer);
  /** Skeletons that say how it went. */
  protected readonly victory: string = 'battle_victory';
  protected readonly defeat: string = 'battle_defeat';
  /** With a tap beside the buttons. */
  protected readonly canDismiss: boolean = true;
  private openedAt = 0;

  protected abstract resultOf(args: Args): Result;

  override onOpen(args: Args): void {
    const { hasWon } = this.resultOf(args);
    this.openedAt = TimerMgr.Ins.realNow;
    AudioMgr.Ins.playSound(hasWon ? SoundName.Victory : SoundName.Defeat);
    this.light.active = hasWon;
    this.burst.source = ResPath.spinePath(hasWon ? this.victory : this.defeat);
    this.burst.playIntro();
    stopTweens(this.panel);
    this.panel.scaleY = 0;
    tween(this.panel).delay(0.2).to(0.3, { scaleY: 1 }).start();
  }

  override refresh(): void {
    const { title, reward } = this.resultOf(this.args);
    this.title.string = title;
    this.rewards.things = RewardParser.Ins.entitiesIn(reward)?.entites;
    this.rewardArea.active = this.rewards.items.length > 0;
    this.closeTip.active = this.canDismiss;
    this.arrange();
  }

  protected override onShow(): void {
    if (this.canDismiss) this.listen(this.closeArea, 'touch-end', this.dismiss);
    this.listen(this.content, 'size-changed', this.arrange);
  }

  private dismiss(): void {
    if (TimerMgr.Ins.realNow - this.openedAt >= UNROLLED) this.close();
  }

  /** Panel and header stand together in the middle. */
  private arrange(): void {
    const { content, panel, header } = this;
    panel.active = content.children.some(({ active }) => active);
    panel.height = content.height + 2 * MARGIN;
    panel.y = panel.height / 2;
    content.y = -MARGIN;
    header.y = panel.active ? panel.y + RISE : ALONE;
  }
}
