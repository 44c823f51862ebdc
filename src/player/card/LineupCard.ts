import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { HeroModule } from '../../hero/HeroModule';
import type { Hero } from '../../net/records/Hero';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeadIconComponent, type HeadRecord } from '../head/HeadIconComponent';
import { powerLine } from './playerLines';

interface Lineup {
  /** Of which function; 0 is the main team. */
  moduleId?: number;
  /** Who stands on a place, from 1. By default each hero stands where its record says. */
  heroAt?(pos: number): Hero | undefined;
}

/** A player with the heroes of a line-up. `lineupCard` makes its nodes. A tap on a hero shows all about it. */
export class LineupCard extends NodePanel {
  private readonly head = this.c('cardHead', HeadIconComponent);
  private readonly lb_name = this.c('cardName', GameLabel);
  // Screens may word these two otherwise, after `show`.
  readonly lb_level = this.c('cardLevel', GameLabel);
  readonly lb_power = this.c('cardPower', GameLabel);
  private readonly places = [1, 2, 3, 4, 5].map(pos => this.c(`cardPlace${pos}`, ScaleButton));
  private readonly icons = [1, 2, 3, 4, 5].map(pos => this.c(`cardHero${pos}`, ItemIcon));
  private moduleId = 0;

  protected override onInit(): void {
    for (const [i, place] of this.places.entries()) place.on(TouchEventType.Click, () => this.onHero(i + 1), this);
  }

  /** Nobody: no name, and all places are free. */
  show({ base, heroes = [] }: HeadRecord = {}, { moduleId = 0, heroAt }: Lineup = {}): void {
    this.moduleId = moduleId;
    this.head.data = { base };
    this.lb_name.string = base?.name ?? '';
    this.lb_level.string = `LV.${base?.level ?? 0}`;
    this.lb_power.string = powerLine(base, '战力：');
    for (const [i, icon] of this.icons.entries()) {
      const hero = heroAt ? heroAt(i + 1) : heroes.findLast(({ pos }) => pos === i + 1);
      icon.data = hero && { kind: EntityType.Hero, code: hero.code, uuid: hero.uuid, originData: hero };
      icon.node.active = hero !== undefined;
    }
  }

  private onHero(pos: number): void {
    const { uuid } = this.icons[pos - 1]!.data ?? {};
    const roleId = this.head.data?.base?.roleId;
    if (uuid === undefined) return;
    const hero = HeroModule.Ins.getHero(uuid);
    if (hero) UIMgr.Ins.open('HeroDetailView', ViewLayerType.Window, { hero });
    else UIMgr.Ins.open('HeroInfoPopup', ViewLayerType.Window, { roleId, moduleId: this.moduleId, pos });
  }
}
