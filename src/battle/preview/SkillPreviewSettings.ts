import { RegisterClass } from '../../core/base/RegisterClass';

/** What a developer has last tried out, as it was typed. The device keeps it for everybody. */
@RegisterClass('SkillPreviewSettings')
export class SkillPreviewSettings {
  player = '';
  /** How many. */
  enemy = '';
  skin = '';
  skillID = '';
  rate = 1;
  replay = false;
}
