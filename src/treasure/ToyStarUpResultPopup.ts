import { RegisterClass } from '../core/base/RegisterClass';
import { ResPath } from '../core/res/ResPath';
import { QualityNameColor } from '../data/Quality';
import { Color } from '../engine/Color';
import { HeroSuccessPopup } from '../hero/obtain/HeroSuccessPopup';
import type { ToyRecord } from '../net/records/ToyRecord';
import { SkillTipIcon } from '../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../ui/list/LayoutListView';
import { sampleArgs } from '../ui/view/samples';
import { GameSprite } from '../ui/widgets/GameSprite';
import type { StarUpAttrRow } from './StarUpAttrRow';
import { sampleToys } from './sampleToys';
import { ToyModule } from './ToyModule';
import { changedSkill, starRises } from './toyStars';
import { ToyTable } from './toyTables';

/** Celebrates the next star of a treasure. */
@RegisterClass('ToyStarUpResultPopup')
export class ToyStarUpResultPopup extends HeroSuccessPopup<{ toyInfo: ToyRecord }> {
  /** It opens over another window, which would shine through. */
  override maskAlpha = 0.9;
  private readonly picture = this.c('picture', GameSprite);
  private readonly rises = this.c('rises', LayoutListView<StarUpAttrRow>);
  private readonly skills = this.g('skills');
  private readonly oldSkill = this.c('oldSkill', SkillTipIcon);
  private readonly newSkill = this.c('newSkill', SkillTipIcon);

  /** With the treasure as it was before. */
  override onOpen(args: { toyInfo: ToyRecord }): void {
    super.onOpen(args);
    this.g('rows').active = false; // those are for heroes
    const row = ToyTable.get(args.toyInfo.code)!;
    const next = ToyTable.get(row.nextCode) ?? row;
    this.picture.source = ResPath.iconPath(next.showIcon);
    this.heroName.string = next.name;
    this.heroName.node.color = Color.fromHex(QualityNameColor[next.quality] ?? '#ffffff');
    this.stars.setData(next.stars);
    this.rises.items = [{ name: '星级', before: `${row.stars}`, after: `${next.stars}` }, ...starRises(row, next)];
    const [oldSkill, newSkill] = changedSkill(row, next);
    this.skills.active = newSkill !== undefined;
    this.oldSkill.data = { code: oldSkill };
    this.newSkill.data = { code: newSkill };
  }
}

sampleArgs(ToyStarUpResultPopup, () => {
  sampleToys();
  return { toyInfo: ToyModule.Ins.getToy('crown')! };
});
