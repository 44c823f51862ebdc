import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { RomanNumeral } from '../../data/GameConst';
import { SkillTable } from '../../data/tables/SkillTable';
import { ELEMENTS } from '../../hero/soul/SoulCastState';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { castRises, castSkills } from './castRises';
import { type CastThing, stageOf } from './castThing';
import type { SkillRiseItem } from './SkillRiseItem';
import { sampleThings } from './sampleThings';
import { ThingSuccessPopup } from './ThingSuccessPopup';

interface BreakArgs {
  before: CastThing;
  after: CastThing;
  closeCb?(): void;
}

/** 突破: what it has made of a treasure or weapon. */
@RegisterClass('ToySoulCastBreakPopup')
export class ToySoulCastBreakPopup extends ThingSuccessPopup<BreakArgs> {
  private readonly preLabel = this.c('preLabel', GameLabel);
  private readonly levelArrow = this.g('levelArrow');
  private readonly nextLabel = this.c('nextLabel', GameLabel);
  private readonly skills = this.c('skills', LayoutListView<SkillRiseItem>);
  private readonly skillDesc = this.c('skillDesc', GameLabel);

  override onOpen(args: BreakArgs): void {
    super.onOpen(args);
    const { before, after } = args;
    const [pre, next = ''] = labelsOf(before);
    this.showThing(after);
    this.preLabel.string = pre ?? '';
    this.nextLabel.string = next;
    this.preLabel.node.parent!.active = pre !== undefined;
    for (const node of [this.levelArrow, this.nextLabel.node]) node.active = next !== '';
    this.showRows(castRises(before, '等级限制'));
    const skills = castSkills(before);
    this.skills.items = skills;
    this.skillDesc.string = SkillTable.get(skills[0]?.skill ?? 0)?.desc ?? '';
    this.skillDesc.node.active = this.skillDesc.string !== '';
  }
}

/** The element that is cast, and of a treasure the one that follows. A realm casts none. */
function labelsOf(thing: CastThing): string[] {
  const { step, element, realm } = stageOf(thing);
  if (step !== 'section') return [];
  if (thing.kind === EntityType.Toy) return [ELEMENTS[element]!, ELEMENTS[element + 1] ?? '铸魂完成'];
  return [ELEMENTS[element]! + RomanNumeral[realm + 1]];
}

sampleArgs(ToySoulCastBreakPopup, () => {
  const { toy } = sampleThings();
  Object.assign(toy.record, { level: 16, stars: 4 });
  return { before: toy, after: toy };
});
