import { LineupModule } from '../../battle/formation/lineup/LineupModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { WearerHead } from '../../hero/gear/WearerHead';
import { HeroModule } from '../../hero/HeroModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { showDot } from '../../ui/common/reddot/showDot';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { GearAttrItem } from '../GearAttrItem';
import { GearHead } from '../GearHead';
import { gearAttrRows } from '../gearAttrRows';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { MagicProxy } from './MagicProxy';
import * as rules from './magicRules';
import type { Attr } from './magicTables';
import { sampleMagic } from './sampleMagic';
import { traitRows } from './traitRows';
import { wearMagic } from './wearMagic';

interface Args {
  /** One of the player's own. */
  magicUuid?: string;
  /** Any other one, to look at only. */
  magicInfo?: Magical;
  notShowOperateBtn?: boolean;
  notShowHero?: boolean;
  /** While nobody wears it, a button leads to the heroes. */
  showGoWearBtn?: boolean;
  /** In place of all other buttons one that chooses the weapon. */
  justShowSelectBtn?: boolean;
  selectCb?(weapon: Magical): void;
  /** The hero that shall wear it, or wears it. */
  heroUuid?: string;
  /** The line-up in which it does. */
  teamId?: number;
}

/** Everything about a divine weapon. A hero can put it on or take it off here. */
@RegisterClass('MagicDetailPopup')
export class MagicDetailPopup extends PopupView<Args> {
  private readonly head = this.c('about', GearHead);
  private readonly wearer = this.c('wearer', WearerHead);
  private readonly base = this.c('base', LayoutListView<GearAttrItem>);
  private readonly traits = this.c('traits', LayoutListView<GearAttrItem>);
  private readonly stars = this.c('stars', LayoutListView<GearAttrItem>);
  private readonly souls = this.c('souls', LayoutListView<GearAttrItem>);
  private readonly soulTitle = this.c('soulsTitle', GameLabel);
  private readonly buttons = this.g('buttons');
  private readonly upBtn = this.c('upBtn', ColorBtn);
  private readonly wearBtn = this.c('wearBtn', ColorBtn);
  private readonly goWearBtn = this.c('goWearBtn', ColorBtn);
  private readonly selectBtn = this.c('selectBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, this.onWeaponsChanged);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.upBtn, TouchEventType.Click, this.grow);
    this.listen(this.wearBtn, TouchEventType.Click, this.wear);
    this.listen(this.goWearBtn, TouchEventType.Click, this.goWear);
    this.listen(this.selectBtn, TouchEventType.Click, () => {
      this.args.selectCb?.(this.weapon!);
      this.close();
    });
  }

  private get weapon(): Magical | undefined {
    const { magicUuid = '', magicInfo } = this.args;
    return MagicModule.Ins.getWeapon(magicUuid) ?? magicInfo;
  }

  private get isOwn(): boolean {
    return Boolean(this.args.magicUuid);
  }

  private onWeaponsChanged(): void {
    if (!this.isOwn) return;
    if (this.weapon) this.refresh();
    else this.close();
  }

  override refresh(): void {
    const { weapon } = this;
    if (!weapon) return;
    const { code, uuid, heroUuid } = weapon;
    this.head.thing = EntityFactory.Ins.create({ kind: EntityType.Magic, code, uuid, originData: weapon })!;
    this.wearer.heroUuid = this.isOwn && !this.args.notShowHero && !this.args.teamId ? heroUuid : '';
    this.showAttrs(weapon);
    this.showButtons(weapon);
  }

  private showAttrs(weapon: Magical): void {
    const { code, level, soulLevel } = weapon;
    const bonus = rules.realmBonus(weapon);
    const rowsOf = (attrs: readonly Attr[]) =>
      gearAttrRows(
        attrs.filter(([, value]) => value > 0),
        bonus,
      );
    this.base.items = rowsOf(listOf(rules.levelRow(code, level || 1)?.attrs));
    this.traits.items = traitRows(weapon, bonus);
    this.stars.items = rowsOf(rules.entryAttrTotals(weapon));
    this.souls.items = rowsOf(rules.soulAttrs(weapon));
    for (const { node, items } of [this.base, this.traits, this.stars, this.souls]) {
      node.parent!.active = items.length > 0;
    }
    this.soulTitle.string = soulLevel ? `【铸魂属性】 Lv.${soulLevel}` : '【铸魂属性】';
  }

  /** Empty while nobody wears it. */
  private wearerOf({ uuid, heroUuid }: Magical): string {
    const { teamId } = this.args;
    return teamId ? LineupModule.Ins.wearerOf(teamId, 'magicals', uuid) : heroUuid;
  }

  private showButtons(weapon: Magical): void {
    const { args, isOwn } = this;
    const heroUuid = this.wearerOf(weapon);
    const isWorn = heroUuid !== '';
    const canSelect = args.justShowSelectBtn === true;
    const canOperate = isOwn && !canSelect && !args.notShowOperateBtn;
    const canGoWear = !isWorn && args.showGoWearBtn === true;
    this.selectBtn.node.active = canSelect;
    this.upBtn.node.active = canOperate && !args.heroUuid && !args.teamId;
    this.goWearBtn.node.active = canOperate && canGoWear;
    this.wearBtn.node.active = canOperate && !canGoWear && (isWorn || Boolean(args.heroUuid));
    this.wearBtn.setData(
      isWorn ? { label: '卸 下', color: BtnColor.YELLOW } : { label: '穿 戴', color: BtnColor.GREEN },
    );
    this.buttons.active = this.buttons.children.some(({ active }) => active);
    showDot(this.upBtn, canOperate && isWorn && MagicModule.Ins.weaponHeroDot(heroUuid));
  }

  // ---------------------------------------------------------------- buttons

  private grow(): void {
    const magicInfo = this.weapon;
    if (!isOpen() || !magicInfo) return;
    UIMgr.Ins.open('MagicGrowthView', ViewLayerType.Window, { magicInfo });
    this.close();
  }

  private wear(): void {
    const { weapon } = this;
    if (!isOpen() || !weapon) return;
    const { uuid } = weapon;
    const { teamId } = this.args;
    const heroUuid = this.wearerOf(weapon);
    if (teamId) LineupModule.Ins.setSlotMagic(teamId, heroUuid || this.args.heroUuid!, heroUuid ? '' : uuid);
    else if (heroUuid) MagicProxy.Ins.takeOff({ uuid, heroUuid });
    else wearMagic(uuid, this.args.heroUuid!);
    this.close();
  }

  /** To the first hero of the team without a weapon. */
  private goWear(): void {
    if (!isOpen()) return;
    const heroes = HeroModule.Ins.placedHeroes();
    const hero = heroes.find(({ uuid }) => !MagicModule.Ins.getWornBy(uuid)) ?? heroes[0];
    MainStateMgr.Ins.setState(FeatureId.Equip, true, { heroUuid: hero?.uuid });
  }
}

const isOpen = (): boolean => FunctionOpenMgr.Ins.checkOpen(FeatureId.Magical).allow;

sampleArgs(MagicDetailPopup, () => {
  sampleHeroes();
  return { magicUuid: sampleMagic().uuid };
});
