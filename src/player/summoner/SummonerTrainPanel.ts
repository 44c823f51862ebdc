import { RiskModule } from '../../adventure/RiskModule';
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { OpenConditionType } from '../../core/enums/OpenConditionType';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { RichText } from '../../engine/components/RichText';
import { costOf } from '../../hero/growth/costOf';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { CelestialBookModule } from '../../treasure/book/CelestialBookModule';
import { CelestialBookModuleEventType } from '../../treasure/book/CelestialBookModuleEventType';
import { SummonerBookSpine } from '../../treasure/book/SummonerBookSpine';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { raiseSummoner } from './raiseSummoner';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerRankRules } from './SummonerRankRules';
import { SummonerSkillItem } from './SummonerSkillItem';
import { sampleSummoner } from './sampleSummoner';
import { summonerStep } from './summonerStep';

/** 培养: how strong the player's own figure is and what it can do; the player raises it level by level. */
@RegisterClass('SummonerTrainPanel')
export class SummonerTrainPanel extends View {
  override blockInput = false;
  private readonly figure = this.c('figure', HeroSpine);
  private readonly bookSpine = this.c('figureWithBook', SummonerBookSpine);
  private readonly level = this.c('level', GameLabel);
  private readonly rankBadge = this.g('rankBadge');
  private readonly rank = this.c('rank', GameLabel);
  private readonly damageNum = this.c('damageNum', GameLabel);
  /** The first one has the room of the skills, too. */
  private readonly longAttrs = this.c('longAttrs', LayoutListView<HeroAttrItemComponent>);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly skillSetGroup = this.g('skillSetGroup');
  private readonly skills = this.c('skills', SummonerSkillItem);
  private readonly skillSetBtn = this.c('skillSetBtn', ColorBtn);
  private readonly orderHint = this.g('orderHint');
  private readonly cantOperateTipsGroup = this.g('cantOperateTipsGroup');
  private readonly lockedHint = this.c('lockedHint', RichText);
  private readonly upLevelBtn = this.c('upLevelBtn', ColorCostBtn);
  private readonly maxLevelTips = this.g('maxLevelTips');
  private readonly bookBtn = this.c('bookBtn', ScaleButton);
  private readonly celestialBtn = this.c('celestialBtn', ScaleButton);

  override refresh(): void {
    this.showFigure();
    this.showSkills();
    this.showStep();
    this.showDoors();
  }

  protected override onShow(): void {
    const open = (view: string, args?: object) => () => UIMgr.Ins.open(view, ViewLayerType.Window, args);
    this.listen(this.upLevelBtn, TouchEventType.Click, () => raiseSummoner(this.upLevelBtn.node));
    this.listen(this.skillSetBtn, TouchEventType.Click, open('SkillEquipPopup'));
    this.listen(this.bookBtn, TouchEventType.Click, open('SummonerAttrPopup'));
    this.listen(this.celestialBtn, TouchEventType.Click, open('CelestialBookView', { fromSummoner: true }));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.InfoChanged, this.refresh);
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.ShownBookChanged, this.showFigure);
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.showStep);
    this.listen(RoleCounterStore.Ins, CurrencyType.Gold, this.showStep);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.showStep);
    dotWhileShown(this, RedDotKey.SummonerSkill, this.bookBtn.node);
    dotWhileShown(this, RedDotKey.CelestialBook, this.celestialBtn.node);
  }

  // ---------------------------------------------------------------- what it is

  private showFigure(): void {
    const { info, attack, level } = SummonerModule.Ins;
    const grade = info?.grade ?? 0;
    this.figure.model = SummonerRankRules.summonerModelPath();
    this.bookSpine.code = CelestialBookModule.Ins.shownBook;
    this.level.string = String(level);
    this.rankBadge.active = grade > 0;
    this.rank.string = `+${grade}`;
    this.damageNum.string = `点击伤害${attack}`;
    const rows = SummonerRankRules.attrsOf({ level, grade }).map(([kind, value], i) => {
      return { kind, value, valuePrefix: '+', stripe: (this.hasSkillPart ? i >> 1 : i) % 2 === 1 };
    });
    const [shown, hidden] = this.hasSkillPart ? [this.attrs, this.longAttrs] : [this.longAttrs, this.attrs];
    shown.node.active = true;
    hidden.node.active = false;
    shown.items = rows;
  }

  // ---------------------------------------------------------------- skills

  /** New players have enough to look at. */
  private get hasSkillPart(): boolean {
    const from = Number(ConfigTable.get('SummonerSkillShowStage')?.param ?? 0);
    return (RiskModule.Ins.stageInfo?.stage ?? 0) > from;
  }

  private showSkills(): void {
    const hasSkills = SummonerRankRules.hasUnlockedSkill();
    this.skillSetGroup.active = this.hasSkillPart;
    this.skillSetBtn.node.active = hasSkills;
    this.orderHint.active = hasSkills;
    this.cantOperateTipsGroup.active = !hasSkills;
    this.lockedHint.string = lockedHint();
    this.skills.refresh();
  }

  private showDoors(): void {
    this.bookBtn.node.active = isOpen(FeatureId.SummonerSkill);
    this.celestialBtn.node.active = isOpen(FeatureId.Vehicle);
  }

  // ---------------------------------------------------------------- the next level

  private showStep(): void {
    const { upLevelBtn } = this;
    const step = summonerStep();
    upLevelBtn.node.active = step !== undefined;
    this.maxLevelTips.active = !step;
    if (!step) return;
    const { levels, cost, color } = step;
    upLevelBtn.string = levels ? `升${levels > 1 ? levels : ''}级` : '进阶';
    upLevelBtn.cost = costOf(cost);
    upLevelBtn.color = color;
  }
}

const isOpen = (id: FeatureId) => FunctionOpenMgr.Ins.checkOpen(id, false).allow;

/** What has to be done before there is a skill. */
function lockedHint(): string {
  const { condition, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.SummonerSkill, false);
  const stage = condition === OpenConditionType.Stage ? `通关<color=#FF7F6C>${ext.needValue}关</c>，` : '';
  return `${stage}激活<color=#63F6BD>天命</c>技能后解锁`;
}

sampleArgs(SummonerTrainPanel, () => sampleSummoner());
