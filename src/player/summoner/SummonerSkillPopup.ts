import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { SkillKind } from '../../data/BattleEnum';
import { SkillTable } from '../../data/tables/SkillTable';
import { costOf } from '../../hero/growth/costOf';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerProxy } from './SummonerProxy';
import { SummonerRankRules } from './SummonerRankRules';
import { SummonerSkillKey } from './SummonerSkillKey';
import { sampleSummoner } from './sampleSummoner';
import { SummonerSkillTable } from './summonerTables';

/** A skill of the player's own figure, by the step that brings it. The next step can be learnt here. */
@RegisterClass('SummonerSkillPopup')
export class SummonerSkillPopup extends PopupView<{ id: number }> {
  private readonly icon = this.c('icon', SkillTipIcon);
  private readonly skillName = this.c('skillName', GameLabel);
  private readonly skillType = this.c('skillType', GameLabel);
  private readonly desc = this.c('desc', GameLabel);
  private readonly attrGroup = this.g('attrGroup');
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly unlockBtn = this.c('unlockBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const step = SummonerSkillTable.get(this.args.id);
    const code = SummonerRankRules.skillCodeOf(this.args.id);
    const skill = SkillTable.get(code);
    if (!step || !skill) return;
    this.icon.data = { code, showSkillType: false };
    this.skillName.string = skill.name;
    this.skillType.string = skill.skillType === SkillKind.Action ? '主动效果' : '被动效果';
    this.desc.string = skill.desc;
    const attrs = step.attrAdd ?? [];
    this.attrGroup.active = attrs.length > 0;
    this.attrs.items = attrs.map(([kind, value]) => ({ kind, value, valuePrefix: '+', toFixed: 2 }));
    this.showUnlock();
  }

  protected override onShow(): void {
    this.listen(this.unlockBtn, TouchEventType.Click, this.unlock);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.InfoChanged, this.showUnlock);
  }

  private get cost() {
    return SummonerSkillTable.get(this.args.id)?.consume ?? [];
  }

  private showUnlock(): void {
    this.unlockBtn.node.active = this.args.id === SummonerRankRules.nextStep();
    this.unlockBtn.cost = costOf(this.cost);
  }

  private unlock(): void {
    if (!EntityFactory.Ins.checkCost(this.cost, true)) return;
    SummonerProxy.Ins.unlockSkillStep([{ source: SummonerSkillKey.Unlock }, this.args.id]);
    this.close();
  }
}

sampleArgs(SummonerSkillPopup, () => {
  sampleSummoner();
  return { id: 10 };
});
