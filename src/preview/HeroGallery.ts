import { RegisterClass } from '../core/base/RegisterClass';
import { skillFields } from '../data/GameConst';
import { HeroJobInfo } from '../data/HeroClass';
import { HeroGrowthRule } from '../hero/growth/HeroGrowthRule';
import { awakeningRow } from '../hero/growth/heroRules';
import { HeroModule } from '../hero/HeroModule';
import { HeroTable } from '../hero/HeroTable';
import { HeroSpine } from '../hero/model/HeroSpine';
import { shownClassOf } from '../hero/model/heroClass';
import { SkillIcon } from '../hero/skill/SkillIcon';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Hero } from '../net/records/Hero';
import { UpArrowLabel } from '../ui/common/attr/UpArrowLabel';
import { BuffTag } from '../ui/common/skill/BuffTag';
import { ClassTabs } from '../ui/common/tab/ClassTabs';
import { NodePanel } from '../ui/view/NodePanel';
import { View } from '../ui/view/View';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';

/** A new hero, one that can't grow any more, and a void one. */
const heroes = [
  { uuid: 'new', code: 41000001, level: 1, starLevel: 0 },
  { uuid: 'grown', code: 41400401, level: 300, starLevel: 40, sectionLevel: 6, awakeLevel: 4 },
  { uuid: 'void', code: 41100801, level: 120, starLevel: 10, sectionLevel: 2, boundHeroUuid: 'grown' },
].map(hero => ProtoCodec.create(Hero, hero));

const effects = ['护盾', '治疗', '灼烧', '迟缓', '暴击', '沉默'];

class HeroPanel extends NodePanel<Hero> {
  private readonly skills: SkillIcon[];

  constructor(index: number) {
    super();
    this.skills = skillFields.map((_, slot) => this.c(`skill${index}${slot}`, SkillIcon));
  }

  private readonly model = this.c('model', HeroSpine);
  private readonly classIcon = this.c('classIcon', GameSprite);
  private readonly heroName = this.c('heroName', GameLabel);
  private readonly heroLevel = this.c('heroLevel', GameLabel);

  override refresh(hero: Hero): void {
    const row = HeroTable.get(hero.code)!;
    this.model.code = hero.code;
    this.classIcon.source = HeroJobInfo[shownClassOf(hero)]?.icon ?? '';
    this.heroName.string = HeroModule.Ins.heroName(hero.code) + HeroGrowthRule.gradeText(hero);
    this.heroLevel.string = `${hero.level}级　${hero.starLevel}星`;
    this.skills.forEach((skill, slot) => {
      const changed = slot ? awakeningRow(row.heroKind, hero.awakeLevel)?.[skillFields[slot] as 'skill1'] : 0;
      const grade = row.skillUnlockGrades?.[slot] ?? 0;
      skill.data = {
        code: changed || row[skillFields[slot]!],
        unlock: grade <= hero.sectionLevel,
        unlockTips: `${grade}阶解锁`,
        heroCurAwakedLevel: hero.awakeLevel,
        skillAwakeLevel: slot || undefined,
      };
    });
  }
}

/** How heroes and their skills look: `?view=HeroGallery`. */
@RegisterClass('HeroGallery')
export class HeroGallery extends View {
  private readonly classes = this.c('classes', ClassTabs);
  private readonly places = heroes.map((_, i) => this.g(`hero${i}`));
  private readonly rise = this.c('rise', UpArrowLabel);
  private readonly tags = effects.map((_, i) => this.c(`tag${i}`, BuffTag));

  protected override onInit(): void {
    HeroModule.Ins.addHeroes(heroes);
    this.places.forEach((place, i) => {
      const panel = new HeroPanel(i);
      panel.init(place);
      panel.refresh(heroes[i]!);
    });
  }

  override refresh(): void {
    this.classes.reset();
    this.rise.data = {
      name: '攻击：',
      leftAttr: 1_234_567,
      rightAttr: 2_345_678,
      useNumFormat: true,
      showBackground: true,
    };
    this.tags.forEach((tag, i) => {
      tag.data = { name: effects[i]!, quality: i + 1 };
    });
  }
}
