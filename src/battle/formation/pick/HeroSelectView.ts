import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { toast } from '../../../core/open/toast';
import type { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { shownClassOf } from '../../../hero/model/heroClass';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { heroEntry, type TeamPosItem } from '../board/TeamPosItem';
import { FormationModule } from '../teams/FormationModule';
import { sendOff } from './sendOff';

interface HeroSelectArgs {
  /** Who stands on the position. */
  heroUuid: string;
  /** Who may take it. By default all heroes of the player. */
  heroes?: readonly Hero[];
  /** With both, the team is one of those that the player keeps for a function; else it is the main team. */
  teamId?: number;
  battleTeamModuleId?: FeatureId;
  /** The list marks who is in the team, and not in which one. */
  battleTeamForceShowDefaultPosImg?: boolean;
  /** Does what the player has chosen. By default the open team editor does. */
  onSelect?(uuid: string): void;
  onRemove?(): void;
  heroLookup?(uuid: string): Hero | undefined;
  /** Where the hero stands in the caller's team. */
  posFun?(uuid: string): number;
}

/** Here the player chooses who takes a hero's place in a team, or sends the hero off. */
@RegisterClass('HeroSelectView')
export class HeroSelectView extends PopupView<HeroSelectArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly current = this.c('current', ItemIcon);
  private readonly chosen = this.c('chosen', ItemIcon);
  private readonly nobody = this.g('nobody');
  private readonly tip = this.c('tip', GameLabel);
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<TeamPosItem>);
  private readonly removeBtn = this.c('removeBtn', ColorBtn);
  private readonly okBtn = this.c('okBtn', ColorBtn);
  private heroes: readonly Hero[] = [];
  private chosenUuid = '';

  protected override onInit(): void {
    this.classes.onSelect = () => this.showHeroes();
  }

  override onOpen(): void {
    this.chosenUuid = '';
    this.classes.reset();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.removeBtn, TouchEventType.Click, this.onRemove);
    this.listen(this.okBtn, TouchEventType.Click, this.onConfirm);
  }

  override refresh(): void {
    const { heroes = HeroModule.Ins.heroes } = this.args;
    const { func } = this;
    this.heroes = sortedHeroes(heroes, func && { posOf: ({ uuid }) => FormationModule.Ins.rankOfHero(func.id, uuid) });
    this.showHeroes();
    this.showChoice();
  }

  /** The function whose team is edited, if it isn't the main team. */
  private get func(): { id: FeatureId; teamId: number } | undefined {
    const { teamId, battleTeamModuleId: id } = this.args;
    return teamId && id ? { id, teamId } : undefined;
  }

  private find(uuid: string): Hero | undefined {
    return this.args.heroLookup ? this.args.heroLookup(uuid) : HeroModule.Ins.getHero(uuid);
  }

  // ---------------------------------------------------------------- the list

  private showHeroes(): void {
    const others = this.heroes.filter(hero => hero.uuid !== this.args.heroUuid && shownClassOf(hero));
    const listed = others.filter(hero => this.classes.shows(shownClassOf(hero)));
    this.list.items = listed.map(hero => ({
      hero: heroEntry(hero),
      onClick: uuid => this.choose(uuid),
      ...this.placeOf(hero),
    }));
  }

  private placeOf({ uuid, pos }: Hero): { boardPos: number; teamNo?: number } {
    const { posFun, battleTeamForceShowDefaultPosImg: isPlain } = this.args;
    const { func } = this;
    if (!func) return { boardPos: posFun ? posFun(uuid) : pos };
    const isOpen = FunctionOpenMgr.Ins.checkOpen(func.id, false).allow;
    const teamNo = isOpen ? FormationModule.Ins.teamOfHero(func.id, uuid) : -1;
    const place = isPlain && teamNo > 0 ? FormationModule.Ins.posOfHero(func.id, teamNo, uuid) : 0;
    return { boardPos: posFun ? posFun(uuid) : place, teamNo: teamNo > 0 && !isPlain ? teamNo : undefined };
  }

  /** A void hero and the one that it is bound to never stand in one team. */
  private choose(uuid: string): void {
    const { func } = this;
    const { heroUuid, posFun } = this.args;
    const team = func ? FormationModule.Ins.teamHeroes(func.id, func.teamId) : HeroModule.Ins.placedHeroes();
    const isPlaced = (other: string) => (posFun ? posFun(other) > 0 : team.some(hero => hero.uuid === other));
    const partner = HeroModule.Ins.boundMap.get(uuid);
    if (partner && partner !== heroUuid && isPlaced(partner)) {
      toast.show('与其绑定的灵将已在队伍中');
      return;
    }
    this.chosenUuid = uuid;
    this.showChoice();
  }

  private showChoice(): void {
    const current = this.find(this.args.heroUuid);
    const chosen = this.find(this.chosenUuid);
    this.current.data = current && heroEntry(current);
    this.chosen.data = chosen && heroEntry(chosen);
    this.nobody.active = !chosen;
    this.chosen.node.active = chosen !== undefined;
    this.tip.string = current && chosen ? `将${nameOf(current)}更换为${nameOf(chosen)}` : '';
  }

  // ---------------------------------------------------------------- what the player decides

  private onConfirm(): void {
    const { chosenUuid } = this;
    const { heroUuid, onSelect } = this.args;
    if (!chosenUuid) {
      toast.show('未选中灵将！');
      return;
    }
    const isHeld = [heroUuid, chosenUuid].some(uuid => HeroModule.Ins.checkActivityHold(uuid));
    this.close();
    if (isHeld) return;
    if (onSelect) onSelect(chosenUuid);
    else HeroModule.Ins.emit(HeroModuleEventType.ReplaceHero, heroUuid, chosenUuid);
  }

  private onRemove(): void {
    const { heroUuid, onRemove } = this.args;
    const { func } = this;
    const count = func ? FormationModule.Ins.teamSize(func.id, func.teamId) : HeroModule.Ins.placedCount;
    this.close();
    if (onRemove) onRemove();
    else sendOff(heroUuid, count);
  }
}

const nameOf = (hero: Hero) => HeroModule.Ins.heroName(hero.code) ?? '';

sampleArgs(HeroSelectView, () => ({ heroUuid: '401' }));
