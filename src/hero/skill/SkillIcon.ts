import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { SkillRow } from '../../data/tables/SkillTable';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { type SkillIconData, SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';

export interface HeroSkillData extends SkillIconData {
  /** Steps of the awakening: how far the hero has come, and the one that changes this skill. */
  heroCurAwakedLevel?: number;
  skillAwakeLevel?: number;
  /** The icon says that the skill can awaken. */
  isShowAwakeLb?: boolean;
  /** In the handbook the note tells of the awakened skill too. */
  isHandBook?: boolean;
  /** The hero's kind, for that. */
  heroSubType?: number;
}

export const isAwakened = ({ heroCurAwakedLevel, skillAwakeLevel }: HeroSkillData): boolean =>
  heroCurAwakedLevel !== undefined && skillAwakeLevel !== undefined && heroCurAwakedLevel >= skillAwakeLevel;

/** The skill of a hero, which may have awakened. A tap opens `SkillInfoPopup`. */
@RegisterClass('SkillIcon')
export class SkillIcon extends SkillTipIcon<HeroSkillData> {
  @field awakeNode?: Node;
  protected override readonly tipView = 'SkillInfoPopup';

  override reset(): void {
    super.reset();
    if (this.awakeNode) this.awakeNode.active = false;
  }

  protected override draw(row: SkillRow, data: HeroSkillData): void {
    super.draw(row, data);
    if (this.awakeNode) this.awakeNode.active = data.isShowAwakeLb === true;
    if (isAwakened(data)) this.frame.source = ResPath.uiPath('skill/skill_frame_awakened');
  }
}
