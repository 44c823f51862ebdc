import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { filterClassOf } from '../model/heroClass';
import type { HeroSlotPickCell } from './HeroSlotPickCell';

export interface SlotCandidate {
  uuid: string;
  /** In the line-up; 0 stands outside. */
  pos?: number;
  /** Listed, but refused. */
  gray?: boolean;
  /** Refused with the view's own words. */
  locked?: boolean;
}

interface PickArgs {
  infos: readonly SlotCandidate[];
  onSelect(uuids: readonly string[]): void;
  lockTip?: string | ((candidate: SlotCandidate) => string);
}

/** Here the player chooses who goes into a slot. */
@RegisterClass('HeroSlotPickView')
export class HeroSlotPickView extends View<PickArgs> {
  override isFullScreen = true;
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<HeroSlotPickCell>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onInit(): void {
    this.classes.onSelect = () => this.showHeroes();
    this.list.addClickHandler((_, _index, candidate) => this.onTap(candidate!));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override onOpen(): void {
    this.classes.reset();
  }

  override refresh(): void {
    this.showHeroes();
  }

  /** Those who may go come first, and of them the best ones. */
  private showHeroes(): void {
    const listed = this.args.infos.flatMap(candidate => {
      const hero = HeroModule.Ins.getHero(candidate.uuid);
      if (!hero || !this.classes.shows(filterClassOf(hero))) return [];
      const { locked = false, gray = false } = candidate;
      const quality = HeroTable.get(hero.code)?.quality ?? 0;
      return [{ candidate, rank: [Number(locked), Number(gray), -quality, -hero.code] }];
    });
    const order = (a: readonly number[], b: readonly number[]) => a.reduce((by, value, i) => by || value - b[i]!, 0);
    this.list.items = listed.sort((a, b) => order(a.rank, b.rank)).map(({ candidate }) => candidate);
  }

  private onTap(candidate: SlotCandidate): void {
    const { lockTip, onSelect } = this.args;
    if (candidate.locked) {
      const tip = typeof lockTip === 'function' ? lockTip(candidate) : lockTip;
      if (tip) toast.show(tip);
    } else if (candidate.gray) toast.show('只有1级的灵将才能放入阵位');
    else {
      this.close();
      onSelect([candidate.uuid]);
    }
  }
}

sampleArgs(HeroSlotPickView, () => ({
  infos: HeroModule.Ins.heroes.map(({ uuid, pos, level }) => ({ uuid, pos, gray: level > 1 })),
  onSelect: () => {},
}));
