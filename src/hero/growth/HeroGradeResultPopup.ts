/*
 * Shows what a hero gains from its next grade and asks the server for it on confirmation.
 * `refresh` puts present and future values side by side, hands them with the cost to `showStep`,
 * and shows the skill of the next grade if there is one. `confirm` goes through the activity hold,
 * the summoner's grade and the cost in that order, and sends the request only when all three let
 * it. The callback of the request then closes this window and opens the celebration with the hero
 * before and after.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { basicAttrs } from '../../data/AttrId';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Hero } from '../../net/records/Hero';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { HeroTable } from '../HeroTable';
import { GrowthStepPopup } from './GrowthStepPopup';
import { HeroGradeSuccessPopup } from './HeroGradeSuccessPopup';
import { HeroGradeTable } from './HeroGradeTable';
import { HeroGrowthRule as rule } from './HeroGrowthRule';
import { BONUS_KEYS } from './heroRules';
import { basicValue, riseOf, striped } from './riseRows';
import { sampleGrowth } from './sampleGrowth';

/** 进阶: the next grade of a hero that is due for it. */
@RegisterClass('HeroGradeResultPopup')
export class HeroGradeResultPopup extends GrowthStepPopup<readonly [{ heroPB: Hero }]> {
  private readonly newSkill = this.g('newSkill');
  private readonly skillIcon = this.c('newSkillIcon', SkillTipIcon);

  override refresh(): void {
    const [{ heroPB: hero }] = this.args;
    const { code, sectionLevel: grade } = hero;
    // The mark is kept by kind of hero, not by uuid; a code that `HeroTable` doesn't know marks
    // kind 0.
    HeroModule.Ins.markGradeSeen(HeroTable.get(code)?.heroKind ?? 0);
    // `levelCap` takes a hero as it is, or a code with a grade. The second form is needed on the
    // right, as the hero doesn't have that grade yet.
    const rows = striped([
      { name: '品阶：', leftAttr: grade, rightAttr: grade + 1 },
      { name: '等级上限：', leftAttr: rule.levelCap(hero), rightAttr: rule.levelCap(code, grade + 1) },
      ...basicAttrs.map(id => riseOf(id, basicValue(hero, id), withBonus(hero, id))),
    ]);
    this.showStep(rows, rule.gradeCost(grade));
    const skill = rule.gradeSkill(code, grade + 1);
    // A grade without a new skill gives 0, which hides the block.
    this.newSkill.active = skill > 0;
    this.skillIcon.data = { code: skill };
  }

  protected override confirm(): void {
    const [{ heroPB: oldHero }] = this.args;
    const { uuid } = oldHero;
    const celebrate = () => {
      this.close();
      // Looked up again for its state after the step, while `oldHero` stays the one that the
      // window was opened with. If the hero is gone, the window closes without a celebration.
      const newHero = HeroModule.Ins.getHero(uuid);
      if (newHero) UIMgr.Ins.open(HeroGradeSuccessPopup, ViewLayerType.Window, { oldHero, newHero });
    };
    if (HeroModule.Ins.checkActivityHold(uuid)) return;
    // The comparison is strict: with a summoner of grade 3, a hero of grade 2 may rise to 3, but
    // one of grade 3 gets this message.
    if (!rule.isBelowSummonerGrade(oldHero)) toast.show('灵将品阶不能超过唤灵师，请先提升唤灵师');
    else if (this.canPay()) HeroProxy.Ins.gradeUp({ uuid }, [celebrate]);
  }
}

/** The attribute with the next grade. It is raised in hundredths, as the server does, and only then cut for the player. */
function withBonus(hero: Hero, id: number): number {
  // Rows are keyed by the grade they lead to, so a hero of grade 3 reads row 4. Without a row the
  // bonus is 0.
  const bonuses = HeroGradeTable.get(hero.sectionLevel + 1)?.attrs ?? [];
  const bonus = bonuses.find(([key]) => key === id + BONUS_KEYS)?.[1] ?? 0;
  // The two defaults let an empty result through as an undefined `value` instead of throwing.
  const [[, value] = []] = EntityConfigUtil.scaleAttrs([[id, hero.attrs?.getByKey(id) ?? 0]], [[id, bonus]]);
  return EntityConfigUtil.attrValue(id, value, 0);
}

sampleArgs(HeroGradeResultPopup, () => [{ heroPB: sampleGrowth('304', { level: 60 }).newHero }] as const);
