import { RegisterClass } from '../../core/base/RegisterClass';
import { SkillKind } from '../../data/BattleEnum';
import { skillFields } from '../../data/GameConst';
import { AvatarTable } from '../../data/tables/AvatarTable';
import { SkillTable } from '../../data/tables/SkillTable';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { StarBar } from '../../ui/common/item/StarBar';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { awakenStars, nextAwakening } from '../growth/heroRules';
import { HeroTable } from '../HeroTable';

/** What the hero's next awakening makes of one of its skills. It needs a next one. */
@RegisterClass('AwakeSkillPreviewView')
export class AwakeSkillPreviewView extends View<Hero> {
  private readonly stars = this.c('StarBar', StarBar);
  private readonly head = this.c('head', SkillTipIcon);
  private readonly skillName = this.c('skillName', GameLabel);
  private readonly skillType = this.c('skillType', GameLabel);
  private readonly desc = this.c('desc', GameLabel);
  private readonly awakenedDesc = this.c('awakenedDesc', GameLabel);
  private readonly closeArea = this.g('closeArea');

  override refresh(): void {
    const hero = this.args;
    const kind = HeroTable.get(hero.code)?.heroKind ?? 0;
    const thresholds = awakenStars();
    const step = Math.min(hero.awakeLevel, thresholds.length - 1);
    const field = skillFields[step + 1] as 'skill1';
    const code = HeroTable.get(AvatarTable.get(kind)?.code ?? hero.code)?.[field] ?? 0;
    const skill = SkillTable.get(code);
    this.stars.setData(thresholds[step] ?? 0);
    this.stars.setGap(-15);
    this.head.data = { code, showSkillType: false };
    this.skillName.string = skill?.name ?? '';
    this.skillType.string = skill?.skillType === SkillKind.Action ? '主动' : '被动';
    this.desc.string = skill?.desc ?? '';
    this.awakenedDesc.string = SkillTable.get(nextAwakening(hero)?.[field] ?? 0)?.desc ?? '';
  }

  protected override onShow(): void {
    this.listen(this.closeArea, 'touch-end', this.close);
  }
}

sampleArgs(AwakeSkillPreviewView, () => ProtoCodec.create(Hero, { code: 41260401, starLevel: 26, awakeLevel: 1 }));
