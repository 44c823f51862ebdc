import { RegisterClass } from '../../core/base/RegisterClass';
import { basicAttrs } from '../../data/AttrId';
import { skillFields } from '../../data/GameConst';
import { HeroJobInfo } from '../../data/HeroClass';
import { ElementSchool } from '../../data/HeroRace';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import type { StarBar } from '../../ui/common/item/StarBar';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { HeroModule } from '../HeroModule';
import { HeroValue } from '../HeroValue';
import type { HeroSpine } from '../model/HeroSpine';
import { shownClassOf } from '../model/heroClass';
import type { SkillIcon } from '../skill/SkillIcon';
import { showcaseAttrs, shownGrade } from './showcaseAttrs';

interface HeroShowcase {
  vo: HeroValue;
  chosen?: boolean;
}

/** All about a hero on one card: somebody's, or only of a kind. */
@RegisterClass('HeroShowcaseCell')
export class HeroShowcaseCell extends BaseItem<HeroShowcase> {
  @field chosenMark!: Node;
  @field lockMark!: Node;
  @field model!: HeroSpine;
  @field nameLabel!: Label;
  @field levelLabel!: Label;
  @field descLabel!: Label;
  @field classIcon!: GameSprite;
  @field raceIcon!: GameSprite;
  @field badge!: GameSprite;
  @field stars!: StarBar;
  @field attrs!: LayoutListView<HeroAttrItemComponent>;
  @field skills!: LayoutListView<SkillIcon>;

  /** Another one of the player's heroes. */
  setHeroUuid(uuid: string): void {
    if (!this.data || this.data.vo.uuid === uuid) return;
    this.data = { ...this.data, vo: new HeroValue(HeroModule.Ins.getHero(uuid)) };
  }

  override onRefresh(): void {
    const { vo, chosen = false } = this.data;
    const { code, config, uuid } = vo;
    this.chosenMark.active = chosen;
    this.lockMark.active = uuid !== '' && HeroModule.Ins.lockCheck(uuid).locked;
    this.model.node.active = code > 0;
    this.model.code = code;
    this.nameLabel.string = HeroModule.Ins.heroName(code) ?? '';
    this.levelLabel.string = `${config.initLevel}级`;
    this.descLabel.string = HeroModule.Ins.modelRowOf(code)?.description ?? '';
    const classIcon = HeroJobInfo[shownClassOf({ ...vo.data, code })]?.icon ?? '';
    this.classIcon.source = classIcon;
    this.classIcon.node.active = classIcon !== '';
    this.raceIcon.source = ElementSchool[config.race]?.icon ?? '';
    this.badge.source = EntityConfigUtil.gradeBadge(code);
    this.stars.data = { starLevel: config.initStar };
    this.showStrength(vo);
  }

  private showStrength({ config }: HeroValue): void {
    const values = new Map(showcaseAttrs(config));
    this.attrs.items = basicAttrs.map(kind => ({ kind, value: values.get(kind) ?? 0, shortNum: true }));
    const reached = shownGrade(config);
    this.skills.items = skillFields.flatMap((field, slot) => {
      const grade = config.skillUnlockGrades?.[slot] ?? 0;
      const code = config[field];
      return code ? { code, unlock: reached >= grade, unlockTips: `${grade}阶解锁` } : [];
    });
  }
}
