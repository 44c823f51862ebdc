import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { BattleType } from '../../../data/BattleType';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { BattleModule } from '../BattleModule';
import { BattleSceneMgr } from '../BattleSceneMgr';
import { BattleLoadingBar } from '../hud/BattleLoadingBar';
import { sampleBattle } from '../sampleBattle';
import { BattleSceneLink, type SceneHost } from './BattleSceneLink';

interface Args {
  battleType: BattleType;
}

/** Shows the battles of one type. */
@RegisterClass('BattleView')
export class BattleView extends View<Args> implements SceneHost {
  override isFullScreen = true;
  override closeSound = false;
  override coverNotch = true;
  private readonly stage = this.g('stage');
  private readonly loading = new BattleLoadingBar();
  private link?: BattleSceneLink;
  private linkTimer = 0;

  protected override onInit(): void {
    this.loading.init(this.g('loading'));
    this.loading.hide();
  }

  /** Also when the next battle of the type takes the place of the one that is shown. */
  override onOpen({ battleType }: Args): void {
    if (this.link?.scene.battleType === battleType) {
      if (this.link.isFocus && this.link.scene.isLoaded) this.link.start();
      return;
    }
    const isShown = this.link !== undefined && this.isShown;
    if (isShown) this.unlink();
    this.clear();
    this.link = new BattleSceneLink(BattleSceneMgr.Ins.getScene(battleType));
    if (isShown) this.linkSoon();
  }

  protected override onShow(): void {
    this.linkSoon();
    this.listen(MainStateMgr.Ins, MainStateEventType.StateChanged, () => {
      if (this.link?.isFocus) this.close(true);
    });
  }

  protected override onHide(): void {
    this.loading.hide();
    this.unlink();
  }

  protected override onClose(): void {
    this.clear();
  }

  /** When the window stands. */
  private linkSoon(): void {
    this.linkTimer = TimerMgr.Ins.callFew(() => this.link?.link(this, this.stage));
  }

  private unlink(): void {
    TimerMgr.Ins.remove(this.linkTimer);
    this.link?.unlink(BattleSceneMgr.Ins.battleLayer);
  }

  /** A battle that isn't modal goes on without the window. */
  private clear(): void {
    const { link } = this;
    this.link = undefined;
    link?.clear(BattleModule.Ins.getBattleConfig(link.scene.battleType)?.isModal ?? true);
  }

  onSceneLoading(): void {
    this.loading.showRoot();
  }

  onSceneStart(): void {
    this.loading.finish();
  }
}

/** Recorded battles. */
@RegisterClass('MainStateBattleView')
export class MainStateBattleView extends BattleView {
  override prefabUrl = ResPath.prefabPath('BattleView');
}

/** Of friends who spar. */
@RegisterClass('SparBattleView')
export class SparBattleView extends BattleView {
  override prefabUrl = ResPath.prefabPath('BattleView');
}

const showSample = (): Args => {
  const battleType = BattleType.MainStage;
  BattleModule.Ins.addBattle(sampleBattle());
  const scene = BattleSceneMgr.Ins.getScene(battleType);
  if (!scene.hasBattles) scene.addBattle('sample');
  return { battleType };
};
for (const view of [BattleView, MainStateBattleView, SparBattleView]) sampleArgs(view, showSample);
