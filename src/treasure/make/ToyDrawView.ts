import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { CountdownLabel } from '../../core/time/CountdownLabel';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EntityType } from '../../data/EntityType';
import { RedDotKey } from '../../data/RedDotKey';
import { SoundName } from '../../data/SoundName';
import { Toggle } from '../../engine/components/Toggle';
import { SummonStage } from '../../hero/summon/SummonStage';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { RewardEntityList } from '../../net/entity/RewardEntityList';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { CostItemIcon } from '../../ui/common/cost/CostItemIcon';
import { QuickBuyMgr } from '../../ui/common/cost/QuickBuyMgr';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import type { AgainConfig } from '../../ui/common/reward/AgainConfig';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { ViewEventType } from '../../ui/view/ViewEventType';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TabBar } from '../../ui/widgets/TabBar';
import { colorBalls } from './colorBalls';
import { TOY_TOGGLE_KEY, type ToyMade, ToyMakeModule, ToyMakeModuleEventType } from './ToyMakeModule';
import { ToyMakeInfo, ToyMakeType } from './ToyMakeMsg';
import { ToyMakeProxy } from './ToyMakeProxy';
import { ToyPoints } from './ToyPoints';
import { ToyMakePoolTable } from './toyMakeTables';

const { Normal, Advanced } = ToyMakeType;
/** So many advanced ones bring a splendid treasure. */
const PROMISE = 10;

/** 炼宝炉: here the player makes treasures. */
@RegisterClass('ToyDrawView')
export class ToyDrawView extends View {
  override isFullScreen = true;
  private readonly items = ['normalItem', 'advancedItem'].map(name => this.c(name, CostItemIcon));
  private readonly ingots = this.c('ingots', CostItemIcon);
  private readonly normalBtn = this.c('normalBtn', ColorCostBtn);
  private readonly advancedBtn = this.c('advancedBtn', ColorCostBtn);
  private readonly countdown = this.c('countdown', CountdownLabel);
  private readonly promise = this.c('promise', ImageRichText);
  private readonly furnace = this.c('circle', SpinePlayer);
  private readonly gleam = this.c('gleam', SpinePlayer);
  private readonly toggle = this.c('toggle', Toggle);
  private readonly tabs = this.c('tabs', TabBar);
  private readonly previewBtn = this.c('previewBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly points = new ToyPoints();
  private stage!: SummonStage;
  /** What the player sees when they have looked at their rewards. */
  private afterRewards?: () => void;

  protected override onInit(): void {
    this.points.init(this.g('points'));
    this.stage = new SummonStage({
      circle: this.furnace,
      controls: this.g('controls'),
      dark: this.g('dark'),
      curtain: this.g('curtain'),
    });
    this.tabs.onSelect = index => {
      if (index === 0) UIMgr.Ins.open('SummonView', ViewLayerType.Window);
    };
  }

  protected override onShow(): void {
    const module = ToyMakeModule.Ins;
    this.points.showRoot();
    this.listen(module, ToyMakeModuleEventType.InfoChanged, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.showMakes);
    this.listen(module, ToyMakeModuleEventType.MakeDone, (_, [made]: [ToyMade]) => this.onMade(made));
    this.listen(module, ToyMakeModuleEventType.PointRewardClaimed, (_, [type]: [ToyMakeType]) => {
      if (type !== Normal) return;
      this.afterRewards = () => {
        this.points.fly(this.items[1]!.node.toWorld());
        this.points.refresh();
      };
      this.onRewardsSeen(); // some rewards have no window
    });
    this.listen(UIMgr.Ins, ViewEventType.Shown, (_, [name]: [string]) => {
      if (name === 'RewardPopup') this.stage.clear();
    });
    this.listen(UIMgr.Ins, ViewEventType.Loaded, (_, [name]: [string]) => {
      if (name === 'SummonView') this.close(); // not before: the home screen would be seen between them
    });
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, this.onRewardsSeen);
    this.listen(this.normalBtn, TouchEventType.Click, () => this.press(Normal));
    this.listen(this.advancedBtn, TouchEventType.Click, () => this.press(Advanced));
    this.listen(this.toggle.node, 'toggle', ({ isChecked }: Toggle) => {
      module.skipsEffects = isChecked;
    });
    this.listen(this.previewBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('ToyMakePreviewPopup', ViewLayerType.Window);
    });
    this.listen(this.closeBtn, TouchEventType.Click, () => {
      if (!this.isBusy) this.close();
    });
    dotWhileShown(this, RedDotKey.ToyMachine, this.normalBtn.node);
    this.untilHidden(() => {
      this.afterRewards = undefined;
      this.points.hide();
      this.stage.rest();
      this.hideGleam();
    });
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(): void {
    this.tabs.selectedIndex = 1;
    this.tabs.setData([{ text: '唤灵阵', notice: RedDotKey.SummonCircle }, { text: '炼宝炉' }]);
    this.ingots.data = {
      kind: EntityType.Currency,
      code: CurrencyType.Diamond,
      clickFunc: QuickBuyMgr.quickBuyAction(EntityType.Currency, CurrencyType.Diamond),
    };
    [Normal, Advanced].forEach((type, i) => {
      const item = itemOf(type);
      if (item) this.items[i]!.data = { kind: item.kind, code: item.code, clickFunc: () => item.quickBuy() };
    });
    this.showMakes();
    this.points.refresh();
  }

  private showMakes(): void {
    const { isFree, freeIn, skipsEffects } = ToyMakeModule.Ins;
    showPrice(this.normalBtn, isFree ? undefined : Normal);
    showPrice(this.advancedBtn, Advanced);
    this.normalBtn.string = isFree ? '免费' : '普通炼宝';
    this.countdown.hideNode();
    if (!isFree && freeIn > 0) {
      this.countdown.showNode();
      this.countdown.runCountdown(freeIn);
    }
    const { hTimes = 0 } = ToyMakeModule.Ins.getInfo(Advanced) ?? {};
    this.promise.string = `再<color=#ffd98a>${PROMISE - (hTimes % PROMISE)}</color>次高级炼宝必得<color=#ff6a55>红色宝物</color>`;
    this.toggle.isChecked = skipsEffects;
  }

  // ---------------------------------------------------------------- making treasures

  /** The furnace works, or the server still has to say what came of it. */
  private get isBusy(): boolean {
    return this.stage.isSummoning || ToyMakeProxy.Ins.isMaking;
  }

  private press(type: ToyMakeType): void {
    const item = itemOf(type);
    if (this.isBusy || !item) return;
    if (item.hasNum === 1 || (type === Normal && ToyMakeModule.Ins.isFree)) ToyMakeProxy.Ins.make(type, 1);
    else if (item.hasNum) UIMgr.Ins.open('ToyMakeAmountPopup', ViewLayerType.Window, { drawType: type });
    else item.quickBuy();
  }

  private makeAgain(type: ToyMakeType, times: 1 | 10): void {
    if (this.isBusy) return;
    const isFree = times === 1 && type === Normal && ToyMakeModule.Ins.isFree;
    if (isFree || (itemOf(type)?.hasNum ?? 0) >= times) ToyMakeProxy.Ins.make(type, times);
    else toast.show('道具不足');
  }

  private onMade(made: ToyMade): void {
    if (ToyMakeModule.Ins.skipsEffects) {
      this.showRewards(made);
      return;
    }
    AudioMgr.Ins.playSound(SoundName.ToyMake);
    colorBalls(this.furnace, made.reward?.toys);
    this.stage.summon(() => this.showRewards(made));
  }

  private showRewards({ code, bingo }: ToyMade): void {
    this.afterRewards = code === Normal ? () => this.fillPoints() : () => this.points.refresh();
    const rewards = new RewardEntityList();
    for (const row of bingo) {
      const [kind = 0, thing = 0, num = 0] = ToyMakePoolTable.get(row)?.reward?.[0] ?? [];
      const entity = EntityFactory.Ins.create({ kind, code: thing, num });
      if (entity) rewards.add(entity);
    }
    if (rewards.length) {
      UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards, againCfg: this.againConfig(code) });
    } else this.onRewardsSeen();
  }

  private againConfig(type: ToyMakeType): AgainConfig {
    const price = itemOf(type)?.entity;
    return {
      toggleKey: TOY_TOGGLE_KEY,
      onceCost: () => price,
      tenCost: () => price,
      getTip1: () => '再来一次',
      getTip2: () => '再来十次',
      drawAgain: times => {
        UIMgr.Ins.close(RewardPopup); // first: the next answer may open it again at once
        this.makeAgain(type, times);
      },
    };
  }

  /** Unless the next treasure is in the furnace already, or others are shown. */
  private onRewardsSeen(): void {
    if (this.stage.isSummoning || UIMgr.Ins.isOpen(RewardPopup)) return;
    this.stage.rest();
    this.showMakes();
    this.afterRewards?.();
    this.afterRewards = undefined;
  }

  private fillPoints(): void {
    this.gleam.node.active = true;
    this.gleam.playOnce('idle', () => {
      this.hideGleam();
      this.points.refresh();
    });
  }

  private hideGleam(): void {
    this.gleam.setCompletionListener(undefined);
    this.gleam.node.active = false;
  }
}

/** What one treasure of that type costs. */
function itemOf(type: ToyMakeType) {
  const [kind = 0, code = 0, num] = ToyMakeModule.Ins.priceOf(type) ?? [];
  return EntityFactory.Ins.create({ kind, code, num });
}

/** Grey without enough of it. */
function showPrice(button: ColorCostBtn, type: ToyMakeType | undefined): void {
  const item = type && itemOf(type);
  button.cost = item?.entity;
  button.isGrey = item ? item.hasNum < item.num : false;
}

sampleArgs(ToyDrawView, () => {
  BagModule.Ins.setAll([
    { code: 30000137, num: 12 },
    { code: 30000138, num: 3 },
  ]);
  ToyMakeModule.Ins.setInfos([
    ProtoCodec.create(ToyMakeInfo, { code: Normal, points: 14, lastFreeTime: TimeMgr.Ins.serverTime() - 3600 }),
    ProtoCodec.create(ToyMakeInfo, { code: Advanced, hTimes: 4 }),
  ]);
  return undefined;
});
