import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { heroModelPath } from '../heroModelPath';
import { HeroSpine } from '../model/HeroSpine';
import type { HeroSkinCell, LookEntry } from './HeroSkinCell';
import { HeroSkinModule } from './HeroSkinModule';
import { HeroSkinModuleEventType } from './HeroSkinModuleEventType';
import { HeroSkinProxy } from './HeroSkinProxy';
import { HeroSkinTable } from './HeroSkinTable';
import { LookDetails } from './LookDetails';
import { looksOf } from './looksOf';
import { sampleSkins } from './sampleSkins';

interface HeroSkinDressArgs {
  heroUuid: string;
  /** Shows the skeleton of that path on the opener's hero. */
  setModel?: (path: string) => void;
}

/** What the player can do with the look that they have chosen. */
interface SkinAction {
  text: string;
  costs?: readonly Thing[];
  run(): void;
}

/** 皮肤: the looks of a hero. It is a tab of the hero's window, and also opens as a window of its own. */
@RegisterClass('HeroSkinDressPanel')
export class HeroSkinDressPanel extends PopupView<HeroSkinDressArgs> {
  /** Only a window of its own has them. */
  private readonly window = this.g('window');
  private readonly model = this.c('model', HeroSpine);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  private readonly list = this.c('looks', ScrollListView<HeroSkinCell>);
  private readonly details = new LookDetails();
  private readonly actionBtn = this.c('actionBtn', ColorCostBtn);
  /** In the button's place, for skins that can't be bought. */
  private readonly hint = this.g('hint');
  private selected = 0;
  private action?: SkinAction;

  protected override onInit(): void {
    this.details.init(this.g('details'));
    this.list.addClickHandler((_, index) => {
      this.selected = index;
      this.showLooks();
    });
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.actionBtn, TouchEventType.Click, () => this.action?.run());
    this.listen(HeroSkinModule.Ins, HeroSkinModuleEventType.SkinChanged, this.showLooks);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.showLooks);
  }

  /** It begins with a skin that the player could unlock, else with what the hero wears. */
  override onOpen(): void {
    const { hero } = this;
    const looks = hero ? looksOf(hero) : [];
    const places = [looks.findIndex(({ canUnlock }) => canUnlock), looks.findIndex(({ isWorn }) => isWorn)];
    this.selected = places.find(place => place > 0) ?? 0;
    this.list.items = [];
    this.list.scrollToIndex(this.selected);
  }

  override refresh(): void {
    this.window.active = this.isFocus;
    this.root!.y = this.isFocus ? -this.window.y : 0;
    this.showLooks();
  }

  /** Nothing when it is gone: then the panel stays as it is, until the window around it closes. */
  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.args.heroUuid);
  }

  private showLooks(): void {
    const { hero, selected } = this;
    const looks = hero ? looksOf(hero) : [];
    const chosen = looks[selected];
    if (!hero || !chosen) return;
    this.list.updateItems(looks.map((entry, i) => ({ ...entry, isSelected: i === selected })));
    const { attrs, skill } = HeroSkinTable.get(chosen.look.code) ?? {};
    this.details.show(chosen, { attrs, skill, isSkillGrey: !chosen.isWorn });
    const path = heroModelPath(chosen.look.spine);
    this.model.model = path;
    this.args.setModel?.(path);
    this.action = this.actionFor(chosen, hero);
    this.showAction(chosen);
  }

  private showAction({ isOwned = true }: LookEntry): void {
    const { action, actionBtn } = this;
    this.hint.active = !action && !isOwned;
    actionBtn.node.active = action !== undefined;
    const [[kind = 0, code = 0, num] = []] = action?.costs ?? [];
    actionBtn.string = action?.text ?? '';
    actionBtn.cost = kind ? { kind, code, num } : undefined;
  }

  private actionFor({ look, isClassic, isWorn, isOwned }: LookEntry, hero: Hero): SkinAction | undefined {
    const skins = HeroSkinModule.Ins;
    const { code } = look;
    const { uuid: heroUuid } = hero;
    const takeOff = (text: string, done: string) => ({
      text,
      run: () => HeroSkinProxy.Ins.putDownSkin({ uuid: skins.skinOn(hero)?.uuid, heroUuid }, [() => toast.show(done)]),
    });
    if (isClassic) return isWorn ? undefined : takeOff('装 扮', '装扮成功');
    if (isWorn) return takeOff('卸 下', '卸下成功');
    if (isOwned) {
      const uuid = skins.getUuidByCode(code);
      const run = () => HeroSkinProxy.Ins.putOnSkin({ uuid, heroUuid }, [() => toast.show('装扮成功')]);
      return { text: '装 扮', run };
    }
    const costs = HeroSkinTable.get(code)?.costs;
    return costs?.length ? { text: '激 活', costs, run: () => unlock(code, hero.code, costs) } : undefined;
  }
}

function unlock(code: number, heroCode: number, costs: readonly Thing[]): void {
  if (!EntityFactory.Ins.checkCost(costs, true)) return;
  const present = () => UIMgr.Ins.open('HeroSkinObtainPopup', ViewLayerType.Window, { heroCode, skinCode: code });
  HeroSkinProxy.Ins.unlockSkin({ code }, [present]);
}

sampleArgs(HeroSkinDressPanel, () => {
  sampleSkins();
  return { heroUuid: '401' };
});
