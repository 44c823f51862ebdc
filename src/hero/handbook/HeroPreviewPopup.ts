import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Logger } from '../../core/log/Logger';
import { EntityType } from '../../data/EntityType';
import { skillFields } from '../../data/GameConst';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { awakeningRow, codeOfKind, LAST_STAR, maxLevel } from '../growth/heroRules';
import type { HeroEntity } from '../HeroEntity';
import { HeroModule } from '../HeroModule';
import { type HeroRow, HeroTable } from '../HeroTable';
import type { HeroSkillData } from '../skill/SkillIcon';
import { SoulCastState } from '../soul/SoulCastState';
import { grownAttrs, powerOf } from './grownAttrs';
import { HeroFactsPopup } from './HeroFactsPopup';

interface PreviewHero {
  code: number;
  /** By default as it is when it is fully grown. */
  type?: PreviewType;
}

enum PreviewType {
  AtFirst = 1,
  Grown = 2,
}

const TALENTS = 'TalentRealmPopup';
const LAST_STEP = 4;

/** What becomes of a hero, whether or not the player has it. With several heroes the player can page through them. */
@RegisterClass('HeroPreviewPopup')
export class HeroPreviewPopup extends HeroFactsPopup<PreviewHero | { heroList: readonly PreviewHero[] }> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly prevBtn = this.c('prevBtn', ColorBtn);
  private readonly nextBtn = this.c('nextBtn', ColorBtn);
  private readonly talentBtn = this.c('talentBtn', ScaleButton);
  private heroes: readonly PreviewHero[] = [];
  private index = 0;
  /** The code under which the tables have the hero's soul casting. */
  private castCode = 0;

  override onOpen(args: PreviewHero | { heroList: readonly PreviewHero[] }): void {
    const heroes = 'heroList' in args ? args.heroList : [args];
    this.heroes = heroes.filter(({ code }) => HeroTable.get(code));
    this.index = 0;
    if (this.heroes.length) return;
    Logger.error('There is no such hero to look at', heroes);
    this.close();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.prevBtn, TouchEventType.Click, () => this.page(-1));
    this.listen(this.nextBtn, TouchEventType.Click, () => this.page(1));
    this.listen(this.talentBtn, TouchEventType.Click, () => {
      const hero = ProtoCodec.create(Hero, { code: this.castCode });
      UIMgr.Ins.open(TALENTS, ViewLayerType.Window, { hero, showSkill: true });
    });
  }

  private page(step: 1 | -1): void {
    this.index += step;
    this.refresh();
  }

  override refresh(): void {
    const { code, type = PreviewType.Grown } = this.heroes[this.index]!;
    const row = HeroTable.get(code)!;
    this.castCode = codeOfKind(row.heroKind, LAST_STAR);
    this.talentBtn.node.active = SoulCastState.rowAt(this.castCode, 1) !== undefined;
    this.prevBtn.node.active = this.index > 0;
    this.nextBtn.node.active = this.index < this.heroes.length - 1;
    // Its stars show how far the handbook has honoured the soul casting of such a hero.
    const record = ProtoCodec.create(Hero, { code, transformLevel: HeroModule.Ins.lastTransformReward(row.heroKind) });
    this.showHero(EntityFactory.Ins.create({ kind: EntityType.Hero, code, originData: record }) as HeroEntity);
    this.showSkills(row);
    const level = type === PreviewType.AtFirst ? 1 : maxLevel();
    const attrs = grownAttrs(row, level);
    this.showStrength(level, powerOf(attrs), attrs);
  }

  /** With what awakening makes of them, for heroes that can awaken. */
  private showSkills(row: HeroRow): void {
    const { heroKind } = row;
    const heroCurAwakedLevel = awakeningRow(heroKind, LAST_STEP) ? LAST_STEP : 0;
    this.skills.items = skillFields.slice(1).flatMap((field, i): HeroSkillData[] => {
      const code = row[field];
      const awakening = { heroCurAwakedLevel, skillAwakeLevel: i + 1, isHandBook: true, heroSubType: heroKind };
      return code ? [{ code, ...awakening }] : [];
    });
  }
}

sampleArgs(HeroPreviewPopup, () => ({
  heroList: [{ code: 41260401 }, { code: 41000109, type: PreviewType.AtFirst }, { code: 41000801 }],
}));
