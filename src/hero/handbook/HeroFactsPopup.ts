import { NumFormat } from '../../core/text/NumFormat';
import { HeroJobInfo } from '../../data/HeroClass';
import { IconStyle } from '../../data/IconStyle';
import { QualityBadge } from '../../data/Quality';
import { Color } from '../../engine/Color';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { HeroRarityBadge } from '../../ui/common/attr/HeroRarityBadge';
import { StarBar } from '../../ui/common/item/StarBar';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import type { HeroEntity } from '../HeroEntity';
import { HeroSpine } from '../model/HeroSpine';
import type { SkillIcon } from '../skill/SkillIcon';

/** A hero to look at: its figure, how strong it is and what it can do. */
export abstract class HeroFactsPopup<Args> extends PopupView<Args> {
  private readonly model = this.c('model', HeroSpine);
  private readonly badge = this.c('badge', HeroRarityBadge);
  private readonly heroName = this.c('heroName', GameLabel);
  private readonly classIcon = this.c('classIcon', GameSprite);
  private readonly className = this.c('className', GameLabel);
  private readonly stars = this.c('StarBar', StarBar);
  private readonly level = this.c('level', GameLabel);
  private readonly power = this.c('power', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  protected readonly skills = this.c('skills', LayoutListView<SkillIcon>);

  protected showHero(hero: HeroEntity): void {
    const { code, rarity, heroClass } = hero.config;
    this.model.model = hero.spine;
    this.stars.data = hero.displayConfig(IconStyle.Normal).starData!;
    this.badge.node.active = rarity in QualityBadge;
    this.badge.rarity = rarity;
    this.heroName.string = hero.name;
    this.heroName.node.color = Color.fromHex(HeroGrowthRule.qualityColor(code));
    const { name = '', icon = '' } = HeroJobInfo[heroClass] ?? {};
    this.className.string = name;
    this.classIcon.source = icon;
    this.classIcon.node.active = icon !== '';
  }

  /** Attributes by their ids, in hundredths. */
  protected showStrength(level: number, power: number, attrs: readonly (readonly [id: number, value: number])[]): void {
    this.level.string = `LV.${level}`;
    this.power.string = NumFormat.formatNum(power);
    this.attrs.items = attrs.map(([kind, value], i) => ({ kind, value, shortNum: true, stripe: i % 2 === 1 }));
  }
}
