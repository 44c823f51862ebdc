import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { HeroTrialTable, TrialGearTable } from '../../../data/tables/heroTrialTables';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroPreviewPopup } from '../../../hero/handbook/HeroPreviewPopup';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { HeroTrialModule } from '../../../hero/trial/HeroTrialModule';
import { OtherHeroPopup } from '../../../hero/trial/OtherHeroPopup';
import { sampleTrials } from '../../../hero/trial/sampleTrials';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { type HeroTrialConfig, sampleHeroTrial } from './heroTrial';

interface Args extends ActArgs {
  /** The stage that the player comes from: the other ones of its trial open at once. */
  trialId?: number;
}

const { Window } = ViewLayerType;

/** Here the trials of two void heroes begin. */
@RegisterClass('ActHeroTrialView')
export class ActHeroTrialView extends BaseActView<HeroTrialConfig, object, Args> {
  private readonly im_bg = this.c('im_bg', GameSprite);
  private readonly title = this.c('title', GameSprite);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly previewBtn = this.c('previewBtn', ColorBtn);
  private readonly doors = ['btn_1', 'btn_2'].map(name => this.c(name, ColorBtn));
  private readonly heroes = ['hero1', 'hero2'].map(name => this.c(name, HeroSpine));
  private readonly captions = ['caption1', 'caption2'].map(name => this.c(name, GameLabel));
  private readonly markers = ['marker1', 'marker2'].map(name => this.g(name));

  private get trials() {
    const [, ...trials] = this.info?.config ?? [''];
    return trials;
  }

  override onOpen(args: Args): void {
    super.onOpen(args);
    const stage = HeroTrialTable.get(args.trialId ?? 0);
    if (stage) this.openStages(stage.kind);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(HeroModule.Ins, HeroModuleEventType.TrialInfoReady, () => this.refresh());
    this.listen(this.previewBtn, TouchEventType.Click, this.preview);
    this.doors.forEach((door, i) => {
      this.listen(door, TouchEventType.Click, () => this.openStages(this.trials[i]![1]));
    });
  }

  override refresh(args?: Args): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.lb_time);
    this.im_bg.source = ResPath.extPath('festival', this.info?.config?.[0] ?? '');
    this.trials.forEach(([icon, kind, caption], i) => {
      this.doors[i]!.setIcon(ResPath.extPath('trial', icon));
      this.heroes[i]!.code = this.lentHeroes(kind)[0] ?? 0;
      this.captions[i]!.string = caption || '试 炼';
      this.markers[i]!.active = HeroTrialModule.Ins.hasOpenStage(kind);
    });
  }

  /** The codes of the void heroes, each once. */
  private lentHeroes(...kinds: number[]): number[] {
    const gears = kinds.flatMap(kind => HeroTrialModule.Ins.stagesOf(kind).map(({ gearId }) => gearId));
    return [...new Set(gears)].flatMap(id => TrialGearTable.get(id)?.code ?? []);
  }

  private openStages(type: number): void {
    UIMgr.Ins.open(OtherHeroPopup, Window, { type });
  }

  private preview(): void {
    const codes = this.lentHeroes(...this.trials.map(([, kind]) => kind));
    UIMgr.Ins.open(HeroPreviewPopup, Window, { heroList: codes.map(code => ({ code, type: 2 })) });
  }
}

sampleArgs(ActHeroTrialView, () => {
  sampleTrials();
  return sampleAct(EATYE.Act383, sampleHeroTrial, {});
});
