/*
 * Shows one thing in full and lets the player use it or look up where to get more. `onOpen` sets
 * what only counts at the start, the first amount and whether the ways are unfolded; `refresh`
 * then fills everything from `args.data` and can run again without folding the ways. The visible
 * nodes hold the state: `gp_oper` tells how many to use, `contents` what was chosen, `gp_ways`
 * whether the ways are open. A tap on the use button reads them, then refuses with a toast or
 * closes the window and acts.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ItemWayUtil } from '../../core/config/ItemWayUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { toast } from '../../core/open/toast';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EntityType } from '../../data/EntityType';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemSource, ItemSourceHelper } from '../../ui/common/item/ItemSourceHelper';
import { NumStepper } from '../../ui/common/stepper/NumStepper';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { ItemData } from '../item/ItemData';
import { ItemSubType } from '../item/ItemSubType';
import { ItemUseMode } from '../item/ItemUseMode';
import { sampleItem } from '../item/sampleItem';
import { useItem } from '../use/useItem';
import { showContents } from './ChoiceRewardCell';
import { ItemInfoPopup } from './ItemInfoPopup';

interface ItemDetailArgs {
  /**
   * This may be a thing outside the bag, such as a hero. `item` is undefined then, and the button,
   * the amount and the contents stay hidden.
   */
  data: ItemEntity;
  /** Shows at once where to get more of it. */
  showWays?: boolean;
}

/** Of both lists: what is in a pack, and where to get it. */
const MAX_ROWS = 3.5;
/**
 * Equals the height of the `way` row in the prefab.
 */
const WAY_HEIGHT = 60;
/** The level of a pass: nobody has so many of it. */
const PassLevel = '令状等级';

/** Everything about a thing. Items can be used here, and it tells where to get more. */
@RegisterClass('ItemDetailPopup')
export class ItemDetailPopup extends ItemInfoPopup<ItemDetailArgs> {
  private readonly badge = this.c('badge', GameSprite);
  private readonly lb_num = this.c('lb_num', GameLabel);
  private readonly lb_dt = this.c('lb_dt', GameLabel);
  private readonly lb_tips = this.c('lb_tips', GameLabel);
  private readonly lb_lock = this.c('lb_lock', GameLabel);
  readonly gp_oper = this.c('gp_oper', NumStepper);
  private readonly useBtn = this.c('useBtn', ColorBtn);
  private readonly waysBtn = this.c('waysBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly gp_ways = this.g('gp_ways');
  private readonly ways = this.c('ways', LayoutListView<ItemSourceHelper>);

  override onOpen(): void {
    super.onOpen();
    // Infinity is cut down by `limitTo` in `showAmount`: with 25 in the bag the stepper starts at
    // 25.
    this.gp_oper.begin(this.item?.config.amountMode === 1 ? Number.POSITIVE_INFINITY : 1); // all, or one
    // Only the flag is set here; `refresh` passes it to `showWays`, which fills the list.
    this.gp_ways.active = this.args.showWays === true;
  }

  override refresh(): void {
    super.refresh();
    const { data } = this.args;
    // Only things from the bag can carry a time of expiry. For all others, and for 0, the line is
    // hidden.
    const { expireAt = 0 } = data as Partial<ItemData>;
    this.lb_num.string = `数量：${data.hasNum}`;
    this.lb_num.node.active = data.name !== PassLevel;
    showText(this.lb_dt, expireAt > 0 ? `有效期：${daysUntil(expireAt)}天` : '');
    this.lb_tips.node.active = this.item?.config.tipFlag === 1;
    this.showUse();
    this.showWays(this.gp_ways.active);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.useBtn, TouchEventType.Click, this.use);
    this.listen(this.waysBtn, TouchEventType.Click, () => {
      // Noted because the button moves when the ways unfold, and a quick second tap would fold
      // them in again.
      DoubleTap.Ins.noteTurn();
      this.showWays(!this.gp_ways.active);
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  // ---------------------------------------------------------------- using it

  private showUse(): void {
    const { item } = this;
    // A text means the thing can't be used yet. It then counts as having no use mode and no
    // contents, which hides the button, the stepper, the list and the badge in one go.
    const lock = this.args.data.lockText();
    const useMode = lock ? ItemUseMode.None : item?.config.useMode;
    // A sealed pack doesn't tell what is in it.
    const things = lock || !item || item.config.kind === ItemSubType.SealedPack ? [] : item.contents;
    showText(this.lb_lock, lock);
    this.useBtn.string = useMode === ItemUseMode.Compose ? '合成' : '使用';
    this.useBtn.node.active =
      useMode === ItemUseMode.Direct || useMode === ItemUseMode.Compose || useMode === ItemUseMode.Jump;
    // Needs the button's state from the line above: without a button there is no amount to pick
    // either.
    this.showAmount(this.useBtn.node.active ? this.maxUse : 0);
    showContents(this.contents, things, item?.isChoice === true, MAX_ROWS);
    const [first] = things;
    // The badge is for pieces that make exactly one thing, and that a hero; `hero` is then its
    // code, otherwise false.
    const hero = useMode === ItemUseMode.Compose && things.length === 1 && first![0] === EntityType.Hero && first![1];
    this.badge.source = hero ? EntityConfigUtil.gradeBadge(hero) : '';
    this.badge.node.active = this.badge.source !== '';
  }

  /** Of what the player has, less when it takes several pieces. */
  private get maxUse(): number {
    const { item } = this;
    if (!item) return 0;
    // With 35 pieces and 10 needed for one, 3 can be made; with 9 pieces none.
    return item.config.useMode === ItemUseMode.Compose ? Math.floor(item.hasNum / item.need) : item.hasNum;
  }

  private showAmount(max: number): void {
    const amountMode = this.item?.config.amountMode ?? 0;
    // A missing or zero `amountMode` means one at a time, without a stepper. It is hidden as well
    // when nothing can be made.
    this.gp_oper.node.active = amountMode !== 0 && max > 0;
    this.gp_oper.limitTo(max);
  }

  private get useNum(): number {
    // A hidden stepper may still hold a number, so it isn't asked.
    return this.gp_oper.node.active ? this.gp_oper.num : 1;
  }

  private use(): void {
    // There is an item whenever the button can be tapped, since `showUse` shows it only for a use
    // mode, and that comes from the item.
    const item = this.item!;
    const { useMode, jumpTarget } = item.config;
    const [chosen] = this.contents.getSelectedItems();
    // Both refusals leave the window open, so the player can choose or look up the ways.
    if (useMode === ItemUseMode.Compose && item.hasNum < item.need) toast.show('所需碎片不足');
    else if (item.isChoice && !chosen) toast.show('请先选择一个奖励');
    else {
      this.close();
      // A number, or a text of digits, goes on as a number; a name such as 'RuneView' becomes NaN
      // and is passed as it is.
      if (useMode === ItemUseMode.Jump) JumpMgr.Ins.jumpTo(Number(jumpTarget) || jumpTarget);
      else useItem(item, this.useNum, chosen?.code);
    }
  }

  // ---------------------------------------------------------------- getting more

  private showWays(isShown: boolean): void {
    this.gp_ways.active = isShown;
    // A folded list isn't filled; it is built anew each time it is shown.
    if (!isShown) return;
    const { kind, code } = this.args.data;
    const onJump = () => {
      this.close();
      MainStateMgr.Ins.emit(MainStateEventType.ObtainPathChosen);
    };
    const ways: ItemSource[] = ItemWayUtil.getWays(code, kind).map(wayCode => ({ wayCode, onJump }));
    if (!ways.length) ways.push({}); // the cell says so
    this.ways.items = ways;
    // Two ways take 120; five take 210, and the half row at the end hints at more.
    this.ways.node.height = Math.min(ways.length, MAX_ROWS) * WAY_HEIGHT;
  }
}

/** Without a text it takes no room. */
function showText(label: GameLabel, text: string): void {
  label.string = text;
  label.node.active = text !== '';
}

/** The last day is today. */
function daysUntil(time: number): number | string {
  // With 36 hours left this is 1.5 days, rounded up to 2; with 5 hours left it is 1, which reads
  // as today.
  const days = Math.ceil((time - TimeMgr.Ins.serverTime()) / DAY);
  return days > 1 ? days : '今';
}

sampleArgs(ItemDetailPopup, () => ({ data: sampleItem(30000018), showWays: true }));
