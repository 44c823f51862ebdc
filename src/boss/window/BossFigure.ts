import { RegisterClass } from '../../core/base/RegisterClass';
import { skillFields } from '../../data/GameConst';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { BossEvent } from '../BossEvent';

/** The boss with its skills, and who comes next. */
@RegisterClass('BossFigure')
export class BossFigure extends NodePanel {
  private readonly model = this.c('model', HeroSpine);
  private readonly bossName = this.c('bossName', GameLabel);
  private readonly classHint = this.c('classHint', GameLabel);
  private readonly skills = [1, 2, 3, 4].map(i => this.c(`skill${i}`, SkillTipIcon));
  private readonly next = this.g('next');
  private readonly nextTitle = this.c('nextTitle', GameLabel);
  private readonly nextImage = this.c('nextImage', GameSprite);
  private readonly nextName = this.c('nextName', GameLabel);

  override refresh({ bossCode, classHint, nextBoss }: BossEvent): void {
    const row = HeroTable.get(bossCode);
    this.model.node.active = row !== undefined;
    this.model.code = bossCode;
    this.bossName.string = HeroModule.Ins.heroName(bossCode) ?? '';
    this.classHint.string = classHint;
    this.classHint.node.active = classHint !== '';
    this.skills.forEach((icon, i) => {
      const code = row?.[skillFields[i + 1]!];
      icon.node.active = Boolean(code);
      icon.data = { code };
    });
    this.next.active = nextBoss !== undefined;
    if (!nextBoss) return;
    this.nextTitle.string = nextBoss.title;
    this.nextImage.source = nextBoss.image;
    this.nextName.string = HeroModule.Ins.heroName(nextBoss.code) ?? '';
  }
}
