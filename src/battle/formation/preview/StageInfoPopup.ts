/*
 * Shows who waits at a stage and what a victory brings, as far as its opener asks for it. On
 * refresh each part is filled from the arguments and switched on or off, so nothing is left from
 * an earlier opening of the same window. The fight button asks onChallenge, and its answer decides
 * whether the window closes. That answer is kept in isFought until onClose, which calls onCloseCb
 * if there was no fight.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import type { FeatureId } from '../../../data/FeatureId';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import type { TeamHero } from '../board/HeroHeadItem';
import { TeamHeroItem } from '../board/TeamHeroItem';
import { FormationTeamBtn } from '../edit/FormationTeamBtn';
import { monstersAt } from './monstersAt';

export interface StageInfoArgs {
  hideTop?: boolean;
  /** By position: lists that begin with a unit of `UnitAttrTable`, as tables have them. */
  monsters?: readonly (readonly number[] | undefined)[];
  /** Of another player, in place of monsters. */
  heroes?: readonly (TeamHero & { pos: number })[];
  /** The title of the window. */
  valueTitle?: string;
  /**
   * Hides power, rewards and buttons together, whatever their own flags say, because they all lie
   * in this block.
   */
  hideBottom?: boolean;
  hidePower?: boolean;
  power?: number;
  hideRewards?: boolean;
  rewardItems?: readonly EntityRecord[];
  rewardTitle?: string;
  /** The window closes if it answers true. Without it, nobody can fight from here. */
  onChallenge?(): unknown;
  /** What the fight costs: a picture, the text behind it, and the button's own text. */
  costInfo?: { costIcon?: string; costTxt?: string; btnTxt?: string };
  /** With the function whose teams may fight. */
  showTeamBtn?: boolean;
  teamModuleId?: FeatureId;
  /** For instance to records of the stage. */
  showExtraBtn?: boolean;
  onExtra?(): void;
  /** The player has left without a fight. */
  onCloseCb?(): void;
}

/** Height of the button's text. */
const UNDER_COST = -18;

/** Who waits there, and what a victory brings. Whoever opens it says what the fight is. */
@RegisterClass('StageInfoPopup')
export class StageInfoPopup extends PopupView<StageInfoArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly title = this.c('title', GameLabel);
  private readonly top = this.g('top');
  private readonly enemies = this.c('enemies', TeamHeroItem);
  private readonly bottom = this.g('bottom');
  private readonly powerRow = this.g('powerRow');
  private readonly power = this.c('power', GameLabel);
  private readonly rewardBox = this.g('rewardBox');
  private readonly rewardTitle = this.c('rewardTitle', GameLabel);
  private readonly rewards = this.c('rewards', ScrollListView<ItemIcon>);
  private readonly buttons = this.g('buttons');
  private readonly fightBtn = this.c('fightBtn', ColorCostBtn);
  private readonly teamBtn = this.c('teamBtn', FormationTeamBtn);
  private readonly extraBtn = this.c('extraBtn', ColorBtn);
  /**
   * Has to outlive the click, because onClose reads it later. It stays true after a fight until
   * the next opening.
   */
  private isFought = false;

  /**
   * The same window object is opened again and again. Without this reset, someone who fought once
   * and later just leaves would not be reported to onCloseCb.
   */
  override onOpen(): void {
    this.isFought = false;
  }

  override refresh(): void {
    const { args } = this;
    this.title.string = args.valueTitle ?? '关卡信息';
    this.top.active = !args.hideTop;
    // If both are given, the monsters win and the heroes are ignored. With neither, the board is
    // emptied.
    this.enemies.showHeroes(args.monsters ? monstersAt(args.monsters) : (args.heroes ?? []));
    this.bottom.active = !args.hideBottom;
    this.powerRow.active = !args.hidePower;
    this.power.string = NumFormat.formatNum(args.power);
    // A missing list and an empty one both hide the box, even if hideRewards isn't set.
    this.rewardBox.active = !args.hideRewards && Boolean(args.rewardItems?.length);
    this.rewardTitle.string = args.rewardTitle ?? '通关奖励';
    this.rewards.items = args.rewardItems ?? [];
    this.showButtons();
  }

  private showButtons(): void {
    const { onChallenge, costInfo, showTeamBtn = false, teamModuleId = 0, showExtraBtn = false } = this.args;
    this.fightBtn.node.active = onChallenge !== undefined;
    this.fightBtn.string = costInfo?.btnTxt ?? '挑 战';
    this.showCost(costInfo);
    this.teamBtn.node.active = showTeamBtn;
    this.teamBtn.funcId = teamModuleId;
    this.extraBtn.node.active = showExtraBtn;
    // The row goes when none of its three buttons is wanted.
    this.buttons.active = onChallenge !== undefined || showTeamBtn || showExtraBtn;
  }

  /**
   * The icon decides whether there is a cost at all: a costTxt of 3/5 without a costIcon is
   * dropped.
   */
  private showCost({ costIcon = '', costTxt = '' }: StageInfoArgs['costInfo'] = {}): void {
    const { costNode, costIcon: icon, costNum, label } = this.fightBtn;
    // Comes before the early return, so that an opening without a cost passes here too.
    this.fightBtn.cost = undefined;
    if (!costIcon) return;
    // The parts with an exclamation mark must exist in the button's prefab, which costButton
    // builds. They are first touched when there is a cost to show.
    costNode!.active = true;
    icon!.source = costIcon;
    costNum!.string = costTxt;
    label!.node.y = UNDER_COST;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.extraBtn, TouchEventType.Click, () => this.args.onExtra?.());
    this.listen(this.fightBtn, TouchEventType.Click, () => {
      // Any truthy answer counts as a fight, and so does a promise, whatever it resolves to: an
      // async callback closes the window at once. The field is set before close, since onClose
      // depends on it.
      this.isFought = Boolean(this.args.onChallenge?.());
      if (this.isFought) this.close();
    });
  }

  protected override onClose(): void {
    // Tied to the closing and not to the close button. After a refused challenge isFought is
    // false, so leaving then still counts as leaving without a fight.
    if (!this.isFought) this.args.onCloseCb?.();
  }
}

// The undefined entry leaves position 3 empty, and the last two monsters stand at 4 and 5. The
// amounts come out as 5, 10 and 15.
sampleArgs(StageInfoPopup, () => ({
  monsters: [[901005], [902010], undefined, [903010], [904010]],
  power: 123_456,
  rewardItems: [30000001, 30000002, 30000008].map((code, i) => ({ kind: 3, code, num: 5 * i + 5 })),
  costInfo: { costIcon: 'item/30000116', costTxt: '3/5' },
  showTeamBtn: true,
  onChallenge: () => true,
}));
