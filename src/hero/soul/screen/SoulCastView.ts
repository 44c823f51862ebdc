import { BagModule } from '../../../bag/BagModule';
import { BagModuleEventType } from '../../../bag/BagModuleEventType';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EntityType } from '../../../data/EntityType';
import { FeatureId } from '../../../data/FeatureId';
import { stopTweens } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import type { HeroEntity } from '../../HeroEntity';
import { HeroModule } from '../../HeroModule';
import { HeroSpine } from '../../model/HeroSpine';
import { castRun } from '../castRun';
import { CastPage } from '../page/CastPage';
import { ElementState } from '../page/ElementSeat';
import { SoulCastAttrPopup } from '../popups/SoulCastAttrPopup';
import { SoulCastFinishPopup } from '../popups/SoulCastFinishPopup';
import { SoulCastGoalPopup } from '../popups/SoulCastGoalPopup';
import { SoulCastHeroSelectPopup } from '../popups/SoulCastHeroSelectPopup';
import { SoulCastResultPopup } from '../popups/SoulCastResultPopup';
import { SoulCastModule } from '../SoulCastModule';
import { SoulCastModuleEventType } from '../SoulCastModuleEventType';
import { SoulCastProxy } from '../SoulCastProxy';
import { ELEMENTS, SoulCastState } from '../SoulCastState';
import { sampleCasting } from '../sampleCasting';
import { TalentRealmPopup } from '../talent/TalentRealmPopup';
import { CastRunPanel } from './CastRunPanel';
import { CastStepPanel } from './CastStepPanel';

/** Seconds. */
const BLINK = 1;

/** 灵将铸魂: a hero takes up the five elements, one after the other, in each of its five realms. */
@RegisterClass('SoulCastView')
export class SoulCastView extends CastPage {
  protected readonly help = FeatureId.SoulCast;
  private readonly figure = this.c('figure', HeroSpine);
  private readonly chooseHint = this.c('chooseHint', ScaleButton);
  private readonly taskBtn = this.c('taskBtn', ColorBtn);
  private readonly attrBtn = this.c('attrBtn', ColorBtn);
  private readonly talentBtn = this.c('talentBtn', ColorBtn);
  private readonly talentDot = this.g('talentDot');
  private readonly run = new CastRunPanel(() => this.refresh());
  private readonly step = new CastStepPanel();

  protected override onInit(): void {
    super.onInit();
    this.run.init(this.g('runPart'));
    this.step.init(this.g('stepPart'));
  }

  override onOpen(): void {
    SoulCastProxy.Ins.sendRefresh();
  }

  protected override onShow(): void {
    super.onShow();
    const module = SoulCastModule.Ins;
    const { Loaded, HeroSelected, Refreshed, InfoPushed, ItemsUsed, AdWatched, Cast } = SoulCastModuleEventType;
    for (const type of [Loaded, HeroSelected, Refreshed, InfoPushed, ItemsUsed, AdWatched]) {
      this.listen(module, type, () => this.refresh());
    }
    this.listen(module, HeroSelected, () => this.effects.greet());
    this.listen(module, Cast, (_, [isBreakthrough, stage]: [boolean, number]) => this.celebrate(isBreakthrough, stage));
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => {
      if (this.step.isShown) this.step.showCost();
    });
    this.listen(this.chooseHint, TouchEventType.Click, this.chooseHero);
    this.listen(this.switchBtn, TouchEventType.Click, this.chooseHero);
    this.listen(this.taskBtn, TouchEventType.Click, () => UIMgr.Ins.open(SoulCastGoalPopup, ViewLayerType.Window));
    this.listen(this.attrBtn, TouchEventType.Click, this.showAttrs);
    this.listen(this.talentBtn, TouchEventType.Click, () => openTalents(this.hero!.uuid));
    this.untilHidden(() => {
      this.run.hide();
      this.step.hide();
      stopTweens(this.chooseHint.node);
    });
  }

  override refresh(): void {
    const module = SoulCastModule.Ins;
    const { hero, isRunning } = this;
    const step = hero && module.nextStep(hero.uuid);
    this.lbTitle.string = titleOf(hero);
    this.showElements();
    this.showHero();
    for (const { node } of [this.talentBtn, this.attrBtn]) node.active = hero !== undefined;
    this.talentDot.active = hero !== undefined && module.hasPendingTalent(hero.uuid);
    const [kind, code] = module.castMaterial ?? [];
    this.costs.setData({ data: kind && code ? [[kind, code]] : [] });
    this.run.hide();
    this.step.hide();
    if (isRunning) {
      this.run.refresh();
      this.run.showRoot();
    } else if (step) {
      this.step.refresh(hero, step);
      this.step.showRoot();
    }
  }

  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(SoulCastModule.Ins.currentHero?.uuid ?? '');
  }

  /** The next step still takes its time. */
  private get isRunning(): boolean {
    const info = SoulCastModule.Ins.getInfo();
    return this.hero !== undefined && info !== undefined && castRun(info).left > 0;
  }

  private showElements(): void {
    const { hero, isRunning } = this;
    const stage = hero ? SoulCastModule.Ins.stageOf(hero.uuid) : 0;
    const isDone = hero !== undefined && !SoulCastModule.Ins.nextStep(hero.uuid);
    const [realm, cast] = [SoulCastState.realmOf(stage), SoulCastState.castOf(stage)];
    this.seats.forEach((seat, i) => {
      if (hero && (isDone || i < cast)) seat.show(ElementState.Cast);
      else if (!hero || i > cast) seat.show(ElementState.Waiting);
      else seat.show(isRunning ? ElementState.Working : ElementState.Ready, realm / ELEMENTS.length);
    });
  }

  private showHero(): void {
    const { hero, chooseHint, switchBtn } = this;
    const { code = 0, uuid } = hero ?? {};
    const entity = EntityFactory.Ins.create({ kind: EntityType.Hero, code, uuid, originData: hero });
    this.figure.model = hero ? (entity as HeroEntity).spine : '';
    switchBtn.node.active = hero !== undefined;
    switchBtn.color = this.isRunning ? BtnColor.GRAY : BtnColor.YELLOW;
    stopTweens(chooseHint.node);
    chooseHint.node.active = !hero;
    chooseHint.node.opacity = 255;
    if (!hero && SoulCastModule.Ins.castableHeroes.length) NodeUtil.blink(chooseHint.node, BLINK).start();
  }

  private showAttrs(): void {
    const { uuid } = this.hero!;
    if (SoulCastModule.Ins.stageOf(uuid)) UIMgr.Ins.open(SoulCastAttrPopup, ViewLayerType.Window, { uuid });
    else toast.show('当前无铸魂属性');
  }

  private chooseHero(): void {
    if (this.isRunning) {
      toast.show('铸魂正在进行，完成后才能切换灵将');
      return;
    }
    UIMgr.Ins.open(SoulCastHeroSelectPopup, ViewLayerType.Window, {
      heroes: SoulCastModule.Ins.castableHeroes,
      uuid: this.hero?.uuid,
      onChoose({ uuid }: Hero) {
        const isNew = uuid !== SoulCastModule.Ins.currentHero?.uuid;
        if (isNew && !HeroModule.Ins.checkActivityHold(uuid)) SoulCastProxy.Ins.sendSelect({ uuid });
      },
    });
  }

  /** The hero has taken the step that leads on from that stage. */
  private celebrate(isBreakthrough: boolean, stage: number): void {
    const { hero } = this;
    if (!hero) return;
    const { uuid } = hero;
    this.effects.play(isBreakthrough, () => {
      this.refresh();
      if (!isBreakthrough) UIMgr.Ins.open(SoulCastResultPopup, ViewLayerType.Window, { uuid, stage });
      else if (SoulCastModule.Ins.nextStep(uuid)) openTalents(uuid);
      else UIMgr.Ins.open(SoulCastFinishPopup, ViewLayerType.Window, { hero, closeCb: () => openTalents(uuid) });
    });
  }
}

const openTalents = (uuid: string) => UIMgr.Ins.open(TalentRealmPopup, ViewLayerType.Window, { uuid });

/** 境界2：(3/5) */
function titleOf(hero: Hero | undefined): string {
  if (!hero) return '请选择铸魂灵将';
  if (!SoulCastModule.Ins.nextStep(hero.uuid)) return '灵将铸魂已完成';
  const stage = SoulCastModule.Ins.stageOf(hero.uuid);
  return `境界${SoulCastState.realmOf(stage) + 1}：(${SoulCastState.castOf(stage)}/${ELEMENTS.length})`;
}

sampleArgs(SoulCastView, () => void sampleCasting());
