import { BagModule } from '../../bag/BagModule';
import { priceOf } from '../../bag/item/priceOf';
import { TaskModule } from '../../bag/task/TaskModule';
import { TaskModuleEventType } from '../../bag/task/TaskModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { TackleKind } from '../FishingEnum';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { TackleTable } from '../fishingTables';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import { sampleFishing } from '../sampleFishing';
import { TackleSlotItem } from '../TackleSlotItem';
import { RerollPanel } from './RerollPanel';
import { TackleLevelPanel } from './TackleLevelPanel';
import { attrRows, totalOf } from './tackleAttrs';

/** What every level costs, also where the table names nothing. */
const MATERIAL = 30000020;
const LEVEL_TAB = 0;

interface TackleArgs {
  kind: TackleKind;
}

/** 法器信息: the player raises one piece of tackle, and rolls new attributes for it. */
@RegisterClass('FishingEquipUpgradeView')
export class FishingEquipUpgradeView extends PopupView<TackleArgs> {
  private readonly slot = this.c('piece', TackleSlotItem);
  private readonly levelName = this.c('levelName', GameLabel);
  private readonly total = this.c('total', LayoutListView<PrefixNumLabel>);
  private readonly held = this.c('held', CostList);
  private readonly tabbar = this.c('tabbar', TabBar);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly levels = new TackleLevelPanel();
  private readonly rolls = new RerollPanel();

  protected override onInit(): void {
    this.levels.init(this.g('levels'));
    this.rolls.init(this.g('rolls'));
    this.tabbar.onSelect = () => this.showTab();
  }

  override onOpen(): void {
    this.tabbar.selectedIndex = LEVEL_TAB;
    this.tabbar.setData([{ text: '强化' }, { text: '洗炼' }]);
    if (this.isShown) this.showTab();
  }

  protected override onShow(): void {
    this.showTab();
    this.listen(FishingModule.Ins, FishingModuleEventType.TacklesChanged, this.refresh);
    this.listen(TaskModule.Ins, TaskModuleEventType.GearTasksUpdated, this.refresh);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.FishingTackle });
    });
    BagModule.Ins.watchItem(MATERIAL, this.showHeld, this);
    this.untilHidden(() => BagModule.Ins.unwatchItem(MATERIAL, this.showHeld, this));
  }

  protected override onHide(): void {
    this.levels.hide();
    this.rolls.hide();
  }

  private showTab(): void {
    const [shown, other] =
      this.tabbar.selectedIndex === LEVEL_TAB ? [this.levels, this.rolls] : [this.rolls, this.levels];
    other.hide();
    shown.showRoot();
  }

  /** Asked for anew each time: the answers are about any piece. */
  private get piece() {
    return FishingModule.Ins.tackle.of(this.args.kind);
  }

  override refresh(): void {
    const { piece } = this;
    if (!piece) {
      this.close();
      return;
    }
    this.slot.data = piece.code;
    const { name = '' } = FishingModule.Ins.tackle.rowOf(piece) ?? {};
    this.levelName.string = `${TackleTable.get(piece.code)?.name} [${name}]`;
    this.total.items = attrRows(totalOf([piece])).map((row, i) => ({ ...row, separator: ':', stripe: i % 2 === 0 }));
    this.levels.refresh(piece);
    this.rolls.refresh(piece);
    this.showHeld();
  }

  private showHeld(): void {
    const { piece } = this;
    const [price = [EntityType.Item, MATERIAL]] = (piece && FishingModule.Ins.tackle.rowOf(piece)?.cost) || [];
    const shown = [...priceOf('FishEquipBarItem').slice(0, 1), price];
    this.held.setData({ data: shown.map(([kind, code]) => [kind, code, true]) });
  }
}

sampleArgs(FishingEquipUpgradeView, () => {
  sampleFishing();
  return { kind: TackleKind.Hook };
});
