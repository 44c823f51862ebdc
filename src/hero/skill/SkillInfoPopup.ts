import { RegisterClass } from '../../core/base/RegisterClass';
import { skillFields } from '../../data/GameConst';
import { type SkillRow, SkillTable } from '../../data/tables/SkillTable';
import { Color } from '../../engine/Color';
import { StarBar } from '../../ui/common/item/StarBar';
import { type SkillTipArgs, SkillTipPopup } from '../../ui/common/skill/SkillTipPopup';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { awakeningRow, awakenStars } from '../growth/heroRules';
import { type HeroSkillData, isAwakened } from './SkillIcon';

type Args = SkillTipArgs & HeroSkillData;

const basic = { title: '【基础技能】', titleColor: '#f7c14d', descColor: '#ddd48c' };
const awakened = { title: '【觉醒技能】', titleColor: '#e86dc4', descColor: '#e86dc4' };
const LAST_STEP = 4;

/** The note about a hero's skill. In the handbook it also tells what awakening makes of it. */
@RegisterClass('SkillInfoPopup')
export class SkillInfoPopup extends SkillTipPopup<Args> {
  private readonly descTitle = this.c('descTitle', GameLabel);
  private readonly awakened = this.g('awakened');
  private readonly stars = this.c('StarBar', StarBar);
  private readonly awakenedDesc = this.c('awakenedDesc', GameLabel);

  protected override headData(args: Args): HeroSkillData {
    const { code, unlock, showSkillType, heroCurAwakedLevel, skillAwakeLevel, isShowAwakeLb } = args;
    return { code, unlock, showSkillType, heroCurAwakedLevel, skillAwakeLevel, isShowAwakeLb };
  }

  protected override draw(row: SkillRow, args: Args): void {
    const look = isAwakened(args) && !args.isHandBook ? awakened : basic;
    this.descTitle.string = look.title;
    this.descTitle.node.color = Color.fromHex(look.titleColor);
    this.desc.node.color = Color.fromHex(look.descColor);
    this.showAwakened(args);
    super.draw(row, args);
  }

  private showAwakened(args: Args): void {
    const { heroSubType = 0, skillAwakeLevel = 0, isHandBook } = args;
    const field = skillFields[skillAwakeLevel] as 'skill1' | undefined;
    const code = isHandBook && isAwakened(args) && field ? awakeningRow(heroSubType, LAST_STEP)?.[field] : 0;
    const skill = SkillTable.get(code ?? 0);
    this.awakened.active = skill !== undefined;
    if (!skill) return;
    this.awakenedDesc.string = skill.desc;
    this.stars.setData(awakenStars()[skillAwakeLevel - 1] ?? 0);
  }
}

sampleArgs(SkillInfoPopup, () => ({
  code: 4011,
  heroCurAwakedLevel: 4,
  skillAwakeLevel: 1,
  isHandBook: true,
  heroSubType: 401,
  posInfo: { x: 200, y: 420, width: 110, height: 110 },
}));
