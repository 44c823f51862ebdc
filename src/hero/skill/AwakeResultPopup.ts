import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { type SkillIconData, SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { sampleArgs } from '../../ui/view/samples';
import { awakeningRow } from '../growth/heroRules';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';
import { type HeroSkillData, SkillIcon } from './SkillIcon';

interface AwakeResult {
  /** The hero's uuid. */
  heroId: string;
  oldSkill: SkillIconData;
  newSkill: HeroSkillData;
  /** The step that it has just reached. */
  curAwakeLevel: number;
}

/** Celebrates a hero's awakening: one of its skills has changed, and it is stronger. */
@RegisterClass('AwakeResultPopup')
export class AwakeResultPopup extends HeroSuccessPopup<AwakeResult> {
  private readonly oldSkill = this.c('oldSkill', SkillTipIcon);
  private readonly newSkill = this.c('changedSkill', SkillIcon);

  override onOpen(args: AwakeResult): void {
    super.onOpen(args);
    const { heroId, oldSkill, newSkill, curAwakeLevel } = args;
    const hero = HeroModule.Ins.getHero(heroId);
    if (!hero) {
      this.close();
      return;
    }
    this.showHero(hero);
    this.oldSkill.data = oldSkill;
    this.newSkill.data = newSkill;
    const kind = HeroTable.get(hero.code)?.heroKind ?? 0;
    const before = awakeningRow(kind, curAwakeLevel - 1)?.attrs ?? [];
    const now = awakeningRow(kind, curAwakeLevel)?.attrs ?? [];
    const rows = now.map(([id, value], i) => ({
      name: `${EntityConfigUtil.attrName(id)}：`,
      leftAttr: EntityConfigUtil.attrValue(id, before[i]?.[1]),
      leftSuffix: EntityConfigUtil.attrSuffix(id),
      rightAttr: EntityConfigUtil.attrValue(id, value),
      rightSuffix: EntityConfigUtil.attrSuffix(id),
    }));
    this.showRows(rows);
  }
}

sampleArgs(AwakeResultPopup, () => {
  const hero = ProtoCodec.create(Hero, {
    uuid: 'sample',
    code: 41260401,
    starLevel: 30,
    awakeLevel: 2,
    sectionLevel: 3,
  });
  HeroModule.Ins.addHero(hero);
  return {
    heroId: hero.uuid,
    oldSkill: { code: 4012 },
    newSkill: { code: 4016, heroCurAwakedLevel: 2, skillAwakeLevel: 2 },
    curAwakeLevel: 2,
  };
});
