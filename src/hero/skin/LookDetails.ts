import { QualityNameColor } from '../../data/Quality';
import { SkillTable } from '../../data/tables/SkillTable';
import { Color } from '../../engine/Color';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { gradeWord } from './gradeWord';
import type { LookEntry } from './HeroSkinCell';

export interface LookGifts {
  attrs?: readonly (readonly [id: number, value: number])[];
  skill?: number;
  /** A skill that is to be had only by wearing the look is grey until then. */
  isSkillGrey?: boolean;
}

/** What the chosen look is called, and what it gives. `lookDetails` makes its nodes. */
export class LookDetails extends NodePanel {
  private readonly lookName = this.c('lookName', GameLabel);
  private readonly grade = this.c('grade', GameLabel);
  private readonly attrBg = this.g('attrBg');
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly skillBox = this.g('skillBox');
  private readonly skillIcon = this.c('skillIcon', SkillTipIcon);
  private readonly skillName = this.c('skillName', GameLabel);

  show({ look, isClassic }: LookEntry, { attrs = [], skill = 0, isSkillGrey = false }: LookGifts = {}): void {
    this.lookName.string = look.name;
    this.grade.string = gradeWord(look, isClassic);
    this.grade.node.color = Color.fromHex(QualityNameColor[look.grade] ?? '#ffffff');
    this.attrs.items = attrs.map(([kind, value]) => ({ kind, value, toFixed: 2, valuePrefix: '+' }));
    this.attrBg.active = attrs.length > 0;
    this.skillBox.active = skill > 0;
    this.skillIcon.data = { code: skill, showSkillType: false };
    this.skillName.string = SkillTable.get(skill)?.name ?? '';
    NodeUtil.setGrey(this.skillIcon.node, isSkillGrey);
  }
}
