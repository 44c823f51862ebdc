import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Hero } from '../../net/records/Hero';
import type { LimitValueRow } from '../../ui/common/attr/LimitValueRow';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroModule } from '../HeroModule';
import { sampleHeroes } from '../sampleHeroes';

/** How far a hero's potential is trained, and what its level gives. A tap anywhere closes it. */
@RegisterClass('HeroPotentialLimitView')
export class HeroPotentialLimitView extends View<Hero> {
  private readonly levelLabel = this.c('levelLabel', GameLabel);
  private readonly limits = this.c('limits', LayoutListView<LimitValueRow>);
  private readonly closeArea = this.g('closeArea');

  override refresh(): void {
    const { code, potentialLevel, potentialAttrs: trained } = this.args;
    const level = potentialLevel || 1;
    const { potentialAttrs = [], bonusAttrs = [] } = HeroModule.Ins.potentialRow(code, level) ?? {};
    this.levelLabel.string = `潜能等级：${level}`;
    this.limits.items = [
      ...potentialAttrs.map(([id, cap], i) => ({
        name: `${EntityConfigUtil.attrName(id)}上限：`,
        value: trained?.getByKey(i + 1) ?? 0,
        suffix: `(上限${cap})`,
      })),
      ...bonusAttrs.map(([id, value]) => ({ name: `${EntityConfigUtil.attrName(id)}：`, value: `${value / 100}%` })),
    ];
  }

  protected override onShow(): void {
    this.listen(this.closeArea, 'touch-end', this.close);
  }
}

sampleArgs(HeroPotentialLimitView, () => {
  sampleHeroes();
  return HeroModule.Ins.getHero('401')!;
});
