import { TaskModule } from '../../bag/task/TaskModule';
import { TaskModuleEventType } from '../../bag/task/TaskModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BtnColor } from '../../data/BtnColor';
import { sampleHeroes } from '../../hero/sampleHeroes';
import type { Fish } from '../../net/records/Fish';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { TipsAnswer } from '../../ui/common/dialog/CommonTipsDialog';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { betterSpirit } from '../betterSpirit';
import { SpiritKind } from '../FishingEnum';
import { FishingModule } from '../FishingModule';
import { FishingProxy } from '../FishingProxy';
import { SpiritKindTable, SpiritTable } from '../fishingTables';
import { fitsBounty } from '../fitsBounty';
import { EssenceGearModule } from '../gear/EssenceGearModule';
import { EssenceGearModuleEventType } from '../gear/EssenceGearModuleEventType';
import { EssenceGearProxy } from '../gear/EssenceGearProxy';
import { EssenceInfoItem } from '../gear/EssenceInfoItem';
import { sampleJars } from '../gear/sampleJars';
import type { EssenceBagItem } from './EssenceBagItem';
import { type Choice, FoldedChoice } from './FoldedChoice';

const ALL: Choice = { value: 0, text: '全部' };

/** What can be done with the chosen spirit. */
interface Action {
  caption: string;
  color: BtnColor;
  run(spirit: Fish): void;
}

/** 精魄背包: all spirits that the player has caught and kept, also those in jars. */
@RegisterClass('EssenceBagPopup')
export class EssenceBagPopup extends PopupView {
  private readonly list = this.c('spirits', ScrollListView<EssenceBagItem>);
  private readonly count = this.c('count', GameLabel);
  private readonly chosenCell = this.c('chosen', EssenceInfoItem);
  private readonly actionBtn = this.c('actionBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly kind = new FoldedChoice();
  /** The place in the list counts only when the chosen spirit has left it. */
  private chosen = { uuid: '', index: 0 };

  protected override onInit(): void {
    this.kind.init(this.g('kind'));
    this.kind.onTouched = () => this.kind.fold();
    this.kind.onChosen = () => this.beginList();
  }

  override onOpen(): void {
    const kinds = SpiritKindTable.store.getValues().filter(({ kind }) => kind !== SpiritKind.Rubbish);
    this.kind.begin([ALL, ...kinds.toArray().map(({ kind, name }) => ({ value: kind, text: name }))]);
    this.beginList();
    FishingModule.Ins.newInBag = false;
  }

  protected override onShow(): void {
    this.kind.showRoot();
    this.untilHidden(() => this.kind.hide());
    this.listen(EssenceGearModule.Ins, EssenceGearModuleEventType.GearChanged, this.refresh);
    this.listen(TaskModule.Ins, TaskModuleEventType.BountyTasksUpdated, this.showChosen);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.actionBtn, TouchEventType.Click, () => {
      const { spirit } = this;
      if (spirit) actionOf(spirit)?.run(spirit);
    });
  }

  // ---------------------------------------------------------------- the list

  /** Of another kind: from the top, with the first one chosen. */
  private beginList(): void {
    this.chosen = { uuid: '', index: 0 };
    this.list.items = [];
    this.refresh();
  }

  override refresh(): void {
    const { value } = this.kind;
    const spirits = FishingModule.Ins.spirits.filter(({ code }) => !value || SpiritTable.get(code)!.kind === value);
    spirits.sort(betterSpirit);
    const known = spirits.findIndex(({ uuid }) => uuid === this.chosen.uuid);
    const index = known < 0 ? Math.min(this.chosen.index, spirits.length - 1) : known;
    this.chosen = { uuid: spirits[index]?.uuid ?? '', index: Math.max(0, index) };
    this.list.updateItems(
      spirits.map((fish, i) => ({ fish, isChosen: i === index, choose: () => this.choose(fish.uuid) })),
    );
    this.count.string = `${spirits.length}/${FishingModule.Ins.bagSize}`;
    this.showChosen();
  }

  private choose(uuid: string): void {
    this.chosen.uuid = uuid;
    this.refresh();
  }

  // ---------------------------------------------------------------- the chosen spirit

  private get spirit(): Fish | undefined {
    return FishingModule.Ins.getFish(this.chosen.uuid);
  }

  private showChosen(): void {
    const { spirit } = this;
    const action = spirit && actionOf(spirit);
    this.chosenCell.fish = spirit;
    this.actionBtn.node.active = action !== undefined;
    if (action) this.actionBtn.setData({ label: action.caption, color: action.color });
  }
}

/** Nothing for a spirit without a price. */
function actionOf(spirit: Fish): Action | undefined {
  const { uuid } = spirit;
  const heroUuid = EssenceGearModule.Ins.wearerOf(uuid);
  if (heroUuid) {
    const takeOff = () => EssenceGearProxy.Ins.takeOff({ heroUuid, fishUuid: uuid });
    return { caption: '卸下', color: BtnColor.GREEN, run: takeOff };
  }
  if (fitsBounty(spirit)) return { caption: '提交悬赏', color: BtnColor.YELLOW, run: submit };
  return SpiritTable.get(spirit.code)?.price?.length
    ? { caption: '出售', color: BtnColor.YELLOW, run: sell }
    : undefined;
}

function submit({ uuid }: Fish): void {
  whenConfirmed({ message: '是否提交悬赏' }, () => FishingProxy.Ins.bountySubmit({ uuid }));
}

function sell({ uuid, code }: Fish): void {
  const { name, price } = SpiritTable.get(code)!;
  MainStateMgr.Ins.confirmSkippable({
    desc: `确定出售${name}吗？`,
    reward: price,
    source: 'EssenceBagPopup',
    clickCB({ kind }: { kind: number }) {
      if (kind === TipsAnswer.Confirm) FishingProxy.Ins.sellFish({ uuid }, [undefined, false, price]);
    },
  });
}

sampleArgs(EssenceBagPopup, () => {
  sampleHeroes();
  return void sampleJars();
});
