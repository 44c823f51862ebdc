import { BagModule } from '../../../bag/BagModule';
import { BagModuleEventType } from '../../../bag/BagModuleEventType';
import { ItemSubType } from '../../../bag/item/ItemSubType';
import { type ItemRow, ItemTable } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { RomanNumeral } from '../../../data/GameConst';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneType } from '../../../equip/rune/RuneType';
import { type RuneRow, RuneTable } from '../../../equip/rune/runeTables';
import { ALL, colorTabs, levelTabs, passes } from '../../../equip/rune/runeTabs';
import { HeroModule } from '../../../hero/HeroModule';
import type { Rune } from '../../../net/records/Rune';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TabBar } from '../../../ui/widgets/TabBar';
import type { ActRuneChooseItem, RuneOffer } from './ActRuneChooseItem';
import { RuneSwapModule } from './RuneSwapModule';
import { CUSTOM_LEVEL, canBecome, RuneItemType, RuneSelectType } from './runeSwap';
import { sampleRuneSwap } from './sampleRuneSwap';
import { sampleSwapArgs } from './sampleSwapArgs';

export interface RuneChooseArgs {
  runeSelectType: RuneSelectType;
  itemType: RuneItemType;
  /** Without blueprints and new attributes. */
  isPlain?: boolean;
}

/** The player chooses what goes into the window of a rune activity, or what is to become of it. */
@RegisterClass('ActRuneChoosePopup')
export class ActRuneChoosePopup extends PopupView<RuneChooseArgs> {
  private readonly title = this.c('title', GameLabel);
  private readonly list = this.c('runes', ScrollListView<ActRuneChooseItem>);
  private readonly levels = this.c('levelTabs', TabBar);
  private readonly levelTitle = this.c('levelTitle', GameLabel);
  private readonly colors = this.c('colorTabs', TabBar);
  private readonly emptyTip = this.c('emptyTip', GameLabel);
  private readonly kinds = this.g('kinds');
  private readonly hint = this.g('hint');
  private readonly runeBtn = this.c('runeBtn', ColorBtn);
  private readonly drawBtn = this.c('drawBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private itemType = RuneItemType.Rune;

  protected override onInit(): void {
    this.levels.onSelect = this.colors.onSelect = () => this.showList();
  }

  override onOpen({ itemType }: RuneChooseArgs): void {
    this.levels.selectedIndex = this.colors.selectedIndex = 0;
    const [all, ...levels] = levelTabs().map((tab, index) => ({ ...tab, index }));
    this.levels.setData([...levels, all!]);
    this.colors.setData(colorTabs());
    this.showKind(itemType);
  }

  protected override onShow(): void {
    const { Click } = TouchEventType;
    this.listen(this.runeBtn, Click, () => this.showKind(RuneItemType.Rune));
    this.listen(this.drawBtn, Click, () => this.showKind(RuneItemType.Drawing));
    this.listen(this.closeBtn, Click, this.close);
    this.listen(RuneModule.Ins, RuneType.AttrPicked, () => this.close());
    this.listen(RuneModule.Ins, RuneType.Update, () => this.refresh());
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
  }

  private get isPutting(): boolean {
    return this.args.runeSelectType === RuneSelectType.Put_On;
  }

  private showKind(itemType: RuneItemType): void {
    this.itemType = itemType;
    this.showList();
  }

  private showList(): void {
    this.list.items = [];
    this.refresh();
  }

  override refresh(): void {
    const { isPutting } = this;
    const isRune = this.itemType === RuneItemType.Rune;
    const name = isRune ? '符文' : '图纸';
    this.title.string = `${isPutting ? '放入' : '选择'}${name}`;
    this.emptyTip.string = `暂无${name}`;
    this.runeBtn.color = isRune ? BtnColor.YELLOW : BtnColor.INACTIVE;
    this.drawBtn.color = isRune ? BtnColor.INACTIVE : BtnColor.YELLOW;
    this.kinds.active = isPutting && !this.args.isPlain;
    this.hint.active = !isPutting && isRune;
    this.levels.node.active = isPutting && isRune;
    const level = isPutting
      ? this.levels.selectedIndex
      : (RuneTable.get(RuneSwapModule.Ins.choice.rune?.code ?? 0)?.level ?? 0);
    this.levelTitle.string = (isRune && RomanNumeral[level]) || ALL;
    this.list.updateItems(this.listOffers());
  }

  private listOffers(): RuneOffer[] {
    if (this.itemType === RuneItemType.Rune) return this.isPutting ? this.ownRunes() : this.otherRunes();
    const { allEntities } = BagModule.Ins;
    const rows = this.isPutting ? allEntities.map(({ config }) => config) : ItemTable.store.getValues().toArray();
    const shown = rows.filter(row => row.kind === ItemSubType.RuneBlueprint && this.hasColor(runeOf(row)));
    return shown.map(({ id }) => this.blueprintOffer(id));
  }

  private hasColor(rune: RuneRow | undefined): boolean {
    return passes(this.colors.selectedIndex, rune?.kind ?? 0);
  }

  // ---------------------------------------------------------------- runes

  /** Those that heroes wear stand last. */
  private ownRunes(): RuneOffer[] {
    const shown = RuneModule.Ins.allRunes.filter(({ code }) => {
      const row = RuneTable.get(code)!;
      return this.hasColor(row) && passes(this.levels.selectedIndex, row.level);
    });
    const order = ({ heroUuid }: Rune) => (heroUuid ? 1 : 0);
    shown.sort((a, b) => order(a) - order(b) || byLevel(RuneTable.get(a.code)!, RuneTable.get(b.code)!));
    const { rune: put } = RuneSwapModule.Ins.choice;
    return shown.map((rune): RuneOffer => {
      const hero = HeroModule.Ins.getHero(rune.heroUuid);
      const isPut = rune.uuid === put?.uuid;
      return {
        kind: EntityType.Rune,
        thing: rune,
        note: rune.heroUuid ? `(${(hero && HeroModule.Ins.heroName(hero.code)) ?? ''})` : `拥有：${rune.num}`,
        caption: isPut ? '已放入' : '放 入',
        isGrey: isPut || rune.heroUuid !== '',
        isWorn: rune.heroUuid !== '',
        use() {
          if (rune.heroUuid) toast.show('该符文正在穿戴中，请先拆卸');
          else if (isPut) toast.show('该符文已放入');
          else RuneSwapModule.Ins.putIn(rune.uuid);
        },
      };
    });
  }

  /** What the rune can become. */
  private otherRunes(): RuneOffer[] {
    const { rune, result } = RuneSwapModule.Ins.choice;
    const put = RuneTable.get(rune?.code ?? 0);
    const rows = RuneTable.store.getValues().toArray();
    const shown = rows.filter(row => put && canBecome(put, row) && this.hasColor(row)).sort(byLevel);
    return shown.map(({ code, level }): RuneOffer => {
      const hasCustomAttr = level >= CUSTOM_LEVEL && !this.args.isPlain;
      const isChosen = code === result;
      return {
        kind: EntityType.Rune,
        thing: { code },
        note: '',
        caption: isChosen ? '已选择' : '选 择',
        isGrey: isChosen,
        hasCustomAttr,
        use() {
          if (hasCustomAttr) UIMgr.Ins.open('RuneOptionPickerPopup', ViewLayerType.Window, { runeCode: code });
          else if (isChosen) toast.show('该符文已选择');
          else RuneSwapModule.Ins.choose(code);
        },
      };
    });
  }

  // ---------------------------------------------------------------- blueprints

  private blueprintOffer(code: number): RuneOffer {
    const { isPutting } = this;
    const { blueprint, result } = RuneSwapModule.Ins.choice;
    const isPut = code === blueprint;
    const isTaken = isPutting ? isPut : code === result;
    const captions = isPut ? '已放入' : isTaken ? '已选择' : '';
    return {
      kind: EntityType.Item,
      thing: { code },
      note: `拥有：${BagModule.Ins.itemCount(code)}`,
      caption: captions || (isPutting ? '放 入' : '选 择'),
      isGrey: isPut || isTaken,
      use() {
        if (isTaken) toast.show('该图纸已选择');
        else if (isPutting) RuneSwapModule.Ins.putIn(code);
        else RuneSwapModule.Ins.choose(code);
      },
    };
  }
}

/** The best ones first. */
const byLevel = (a: RuneRow, b: RuneRow): number => b.level - a.level || b.kind - a.kind;

/** That is made after the blueprint. */
function runeOf({ effect }: ItemRow): RuneRow | undefined {
  const [code] = Array.isArray(effect) ? effect : [];
  return RuneTable.get(Number(code));
}

sampleArgs(ActRuneChoosePopup, () => {
  sampleSwapArgs(EATYE.Act338, sampleRuneSwap);
  return { runeSelectType: RuneSelectType.Put_On, itemType: RuneItemType.Rune };
});
