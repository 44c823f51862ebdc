/*
 * Runs the fishing window as a thin layer over FishingModule, which holds the state of the game. A
 * tap on the water asks the module to cast or to open the catch. The module answers with events,
 * and these move the figure, start or stop the bite timer, switch the auto sign or send a held
 * reward flying to the bar. The parts of the page are panels that get their nodes once in `onInit`
 * and are then shown, refreshed and hidden together. What is bound in `onShow` lasts until the
 * window is hidden.
 */
import { ActModule } from '../activity/ActModule';
import { ActModuleEventType } from '../activity/ActModuleEventType';
import { ShopEntry } from '../bag/shop/ShopEntry';
import { ShopType } from '../bag/shop/ShopType';
import { RegisterClass } from '../core/base/RegisterClass';
import { ConfigUtil } from '../core/config/ConfigUtil';
import { CurrencyType } from '../core/enums/CurrencyType';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { TouchEventType } from '../core/events/TouchEventType';
import { toast } from '../core/open/toast';
import { TimeMgr } from '../core/time/TimeMgr';
import { TimerMgr } from '../core/time/TimerMgr';
import { EATYE } from '../data/EATYE';
import { EntityType } from '../data/EntityType';
import { FeatureId } from '../data/FeatureId';
import { activityDotKey, RedDotKey } from '../data/RedDotKey';
import { GmModule } from '../gm/GmModule';
import { RewardParser } from '../net/entity/RewardParser';
import type { SReward } from '../net/records/SReward';
import { CostList } from '../ui/common/cost/CostList';
import { HelpPopup } from '../ui/common/help/HelpPopup';
import { dotWhileShown } from '../ui/common/reddot/dotWhileShown';
import { askWhenSettled } from '../ui/view/askWhenSettled';
import type { NodePanel } from '../ui/view/NodePanel';
import { sampleArgs } from '../ui/view/samples';
import { UIMgr } from '../ui/view/UIMgr';
import { View } from '../ui/view/View';
import { GameSprite } from '../ui/widgets/GameSprite';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { BountyFold } from './BountyFold';
import { CatchOutcome, FishingCatchState } from './FishingEnum';
import { FishingFigure } from './FishingFigure';
import { FishingGear } from './FishingGear';
import { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { FishingProxy } from './FishingProxy';
import { FishingStatus } from './FishingStatus';
import { FishingIslandTable, type SpiritRow } from './fishingTables';
import { RewardFlyComponent } from './RewardFlyComponent';
import { sampleFishing } from './sampleFishing';
import { TesterPanel } from './testers/TesterPanel';

/** What the tackle grows by. */
const MATERIAL = 30000020;

/** The buttons that open a window, and what their dots tell. */
const doors = [
  { button: 'levelBtn', view: 'FishingLevelView', dot: RedDotKey.FishBreak },
  { button: 'baitBtn', view: 'BaitChoosePopup', dot: RedDotKey.FishBaitNew },
  { button: 'bagBtn', view: 'EssenceBagPopup', dot: RedDotKey.FishBagNew },
  { button: 'jarBtn', view: 'SoulJarView', dot: RedDotKey.FishJarGroup },
  { button: 'bountyBtn', view: 'FishingBountyPopup', dot: RedDotKey.FishingBounty },
  { button: 'mapBtn', view: 'FishingGroundView', dot: RedDotKey.FishNewIsland },
  { button: 'bookBtn', view: 'FishingHandBookDetailView', dot: RedDotKey.FishSets },
  { button: 'attrBtn', view: 'FishingAttrPopup' },
];

/** 忘川引魂: the river of forgetting, where the player fishes for spirits. */
@RegisterClass('FishingView')
export class FishingView extends View {
  override isFullScreen = true;
  private readonly landscape = this.c('background', GameSprite);
  private readonly costs = this.c('costs', CostList);
  private readonly water = this.c('water', ScaleButton);
  /**
   * Has the same order as `doors`, because `listenToButtons` pairs the two by index.
   */
  private readonly doorBtns = doors.map(({ button }) => this.c(button, ScaleButton));
  private readonly shopBtn = this.c('shopBtn', ScaleButton);
  private readonly cardBtn = this.c('cardBtn', ScaleButton);
  private readonly helpBtn = this.c('helpBtn', ScaleButton);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly autoBtn = this.c('autoBtn', ScaleButton);
  private readonly autoLock = this.g('autoLock');
  private readonly autoSign = this.g('autoSign');
  private readonly coinFlight = this.c('coinFlight', RewardFlyComponent);
  private readonly itemFlight = this.c('itemFlight', RewardFlyComponent);
  private readonly figure = new FishingFigure();
  private readonly status = new FishingStatus();
  private readonly gear = new FishingGear();
  private readonly bounties = new BountyFold();
  /**
   * What is in this list is shown, refreshed and hidden with the window. `onInit` may add one
   * more, so a new panel needs both an `init` there and a place here.
   */
  private readonly panels: NodePanel[] = [this.figure, this.status, this.gear, this.bounties];
  /**
   * The latest timer for the bite, 0 before the first. It is kept after the timer has run or been
   * removed.
   */
  private biteTimer = 0;

  /**
   * The panels exist from construction but have no node until this point, so this must come before
   * they are shown or refreshed. Whatever is added below the GM check runs only when GM is on.
   */
  protected override onInit(): void {
    this.figure.init(this.g('figure'));
    this.status.init(this.g('status'));
    this.gear.init(this.g('gear'));
    this.bounties.init(this.g('bounties'));
    if (!GmModule.Ins.isGmOn) return;
    const testers = new TesterPanel();
    testers.init(this.g('testers'));
    this.panels.push(testers);
  }

  /**
   * With the info already loaded, only the power is asked for again. Until a first answer comes
   * the page has to do without info, which is why `refresh` and `missingCasts` have fallbacks for
   * it.
   */
  override onOpen(): void {
    if (FishingModule.Ins.info) FishingProxy.Ins.requestPower();
    else FishingModule.Ins.requestAll();
  }

  protected override onShow(): void {
    const fishing = FishingModule.Ins;
    this.listen(fishing, FishingModuleEventType.InfoChanged, this.refresh);
    // Events carry their values as a list without types, so the casts here and below must match
    // what the module emits.
    this.listen(fishing, FishingModuleEventType.CatchStateChanged, (_, [state]) => this.onCatch(state as number));
    this.listen(fishing, FishingModuleEventType.AutoChanged, this.showAuto);
    this.listen(fishing, FishingModuleEventType.RewardHeld, (_, [reward, prices]) => {
      this.flyReward(reward as SReward, prices as SpiritRow['price']);
    });
    this.listen(ActModule.Ins, ActModuleEventType.DataUpdated, this.showCard);
    this.listenToButtons();
    for (const panel of this.panels) {
      panel.showRoot();
      this.untilHidden(() => panel.hide());
    }
    // The window may open in the middle of a cast, when no Start event will come any more. This
    // takes up the rest of the wait.
    this.expectBite();
    // Reads `biteTimer` only when the window hides, so it removes the latest timer and not the one
    // known now.
    this.untilHidden(() => TimerMgr.Ins.remove(this.biteTimer));
  }

  private listenToButtons(): void {
    for (const [i, { view, dot }] of doors.entries()) {
      // Safe to assert, as `doorBtns` was mapped from the same `doors`.
      const button = this.doorBtns[i]!;
      this.listen(button, TouchEventType.Click, () => UIMgr.Ins.open(view, ViewLayerType.Window));
      // The dot sits 14 inside the right edge: the bait button is 100 wide and gets x = 36, the
      // level button is 330 wide and gets x = 151. A door without a dot is skipped.
      if (dot) dotWhileShown(this, dot, button.node, { x: button.node.width / 2 - 14, y: 40 });
    }
    this.listen(this.water, TouchEventType.Click, this.onWater);
    this.listen(this.autoBtn, TouchEventType.Click, this.onAuto);
    this.listen(this.shopBtn, TouchEventType.Click, () => ShopEntry.Ins.open({ shopType: ShopType.Fishing }));
    this.listen(this.cardBtn, TouchEventType.Click, () => ActModule.Ins.openAct(EATYE.Act1109));
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.Fishing });
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    dotWhileShown(this, activityDotKey(EATYE.Act1109), this.cardBtn.node, { x: 30, y: 40 });
  }

  override refresh(): void {
    const { info } = FishingModule.Ins;
    // Without info the id is 0. If no island has the id, the first row of the table is taken, and
    // with an empty table the background stays as it is.
    const island = FishingIslandTable.get(info?.sceneId ?? 0) ?? FishingIslandTable.store.valueAt(0);
    if (island) this.landscape.source = island.bg;
    const { Item, Currency } = EntityType;
    // Item first, then coin, as in the prefab, where `itemPlace` at x = -90 lies left of
    // `coinPlace` at x = 40.
    this.costs.setData({
      data: [
        [Item, MATERIAL, false],
        [Currency, CurrencyType.FishingCoin, false],
      ],
    });
    for (const panel of this.panels) panel.refresh();
    this.showAuto();
    this.showCard();
  }

  /**
   * Called on every refresh and when activity data arrives, so the card comes and goes while the
   * window stays open.
   */
  private showCard(): void {
    this.cardBtn.node.active = ActModule.Ins.isOpen(EATYE.Act1109);
  }

  // ---------------------------------------------------------------- fishing

  private onWater(): void {
    const fishing = FishingModule.Ins;
    // Stands outside the callback, so a tap ends auto fishing even when it leads to nothing else.
    fishing.autoFishing = false;
    // The state is read when the callback runs, not at the moment of the tap. During a cast
    // nothing happens, and a spirit already caught must be dealt with before the next cast.
    askWhenSettled(() => {
      if (fishing.isFishing) return;
      if (fishing.caughtFish) fishing.openCatchPopup();
      else fishing.cast();
    });
  }

  private onCatch(state: FishingCatchState): void {
    // Comes first for every state, so that the bite of an earlier cast cannot play during the next
    // one. After Start a new timer is set, which needs `catchResult` and `biteTime` to be in the
    // module before the event is sent.
    TimerMgr.Ins.remove(this.biteTimer);
    if (state === FishingCatchState.Start) {
      this.figure.fish();
      this.expectBite();
    } else if (state === FishingCatchState.Result) this.showResult();
    else this.figure.rest();
  }

  /** The clock may have gone on behind a hidden page. */
  private expectBite(): void {
    // Without a result there is no bite to wait for.
    const { catchResult, biteTime } = FishingModule.Ins;
    if (!catchResult) return;
    // With a bite at 105 and the server at 102 the wait is 3. At 110 the difference is -5, so the
    // wait becomes 0 and the figure shows the bite without further delay.
    const wait = Math.max(0, biteTime - TimeMgr.Ins.serverTime());
    this.biteTimer = TimerMgr.Ins.once(wait, () => this.figure.bite());
  }

  /**
   * Only a success lands the spirit. Any other outcome, or none, puts the figure to rest, and of
   * these just Break and Escape tell the player why.
   */
  private showResult(): void {
    const outcome = FishingModule.Ins.catchResult?.outcome;
    if (outcome === CatchOutcome.Success) this.figure.land();
    else this.figure.rest();
    if (outcome === CatchOutcome.Break) toast.show('符纸碎了');
    if (outcome === CatchOutcome.Escape) toast.show('精怪逃跑');
  }

  private flyReward(reward: SReward, prices: SpiritRow['price'] = []): void {
    // Only the first entity of the reward flies; a reward without one shows nothing.
    const [gain] = RewardParser.Ins.entitiesIn(reward)?.entites ?? [];
    if (!gain) return;
    // Takes the third value of the first price as the usual price. With no prices it is 0, and
    // then the rate below is 0 as well.
    const [[, , price] = [0, 0, 0]] = prices;
    const flight = gain.kind === EntityType.Currency ? this.coinFlight : this.itemFlight;
    // Five icons fly whatever the amount. The rate is rounded down: 25 gained at a price of 10
    // gives 2 and shows "x2", while 18 gives 1, which RewardFlyComponent does not show.
    flight.play(gain.icon, gain.name, { x: 0, y: -100 }, 5, gain.num, price ? Math.floor(gain.num / price) : 0);
  }

  // ---------------------------------------------------------------- left to itself

  /** How many casts are missing until the player may leave it to itself. */
  private get missingCasts(): number {
    // With 50 casts required and 42 done, 8 are missing; beyond 50 the result stays 0. Missing
    // info counts as no casts, and a missing setting as nothing required.
    const { castCount = 0 } = FishingModule.Ins.info ?? {};
    return Math.max(0, (ConfigUtil.getConfig('FishAutoUnlock') ?? 0) - castCount);
  }

  /**
   * Runs on each refresh too, since a further cast can bring `missingCasts` to 0 and unlock the
   * button.
   */
  private showAuto(): void {
    this.autoSign.active = FishingModule.Ins.autoFishing;
    this.autoLock.active = this.missingCasts > 0;
    this.autoBtn.isGrey = this.missingCasts > 0;
  }

  private onAuto(): void {
    const fishing = FishingModule.Ins;
    // Read once, so the check and the number in the toast agree.
    const { missingCasts } = this;
    if (missingCasts) {
      toast.show(`忘川引魂${ConfigUtil.getConfig('FishAutoUnlock')}次后解锁，还差${missingCasts}次`);
    } else if (fishing.autoFishing) fishing.autoFishing = false;
    else {
      // Turning auto fishing on goes through the filter popup and not through this window. A
      // spirit still waiting for a decision blocks it, which is checked only inside the callback.
      askWhenSettled(() => {
        if (fishing.caughtFish) toast.show('请先处理刚引来的精怪');
        else UIMgr.Ins.open('FishingAutoFilterPopup', ViewLayerType.Window);
      });
    }
  }
}

// `void` makes the callback return undefined, whatever `sampleFishing` gives back.
sampleArgs(FishingView, () => void sampleFishing());
