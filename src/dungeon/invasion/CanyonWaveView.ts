import { FieldMode } from '../../battle/BattleViewEnum';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { sampleField } from '../../battle/view/sampleField';
import { BattleSceneLink } from '../../battle/view/scene/BattleSceneLink';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import type { PointLike } from '../../engine/math';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { CanyonClaimType } from './CanyonEnum';
import { CanyonModule } from './CanyonModule';
import { CanyonModuleEventType } from './CanyonModuleEventType';
import type { CanyonWaveDrops } from './CanyonMsg';
import { CanyonProxy } from './CanyonProxy';
import { countOf, DropHeap } from './DropHeap';
import { sampleCanyon } from './sampleCanyon';
import { showTalents } from './team/showTalents';

/** Lists of a run's info, which lie on a button each. */
const heaps = [
  ['drops', 'dropBtn', CanyonClaimType.Zero],
  ['extDrops', 'extBtn', CanyonClaimType.Ext],
  ['magicalDrops', 'sq_btn', CanyonClaimType.Special],
] as const;

/** A run while the player looks on: the battles, and what they bring. Without this window it goes on all the same. */
@RegisterClass('CanyonWaveView')
export class CanyonWaveView extends View {
  override isFullScreen = true;
  override keepCached = true;
  override bottomInset = $defIphoneBottom;
  private readonly field = this.g('battle');
  private readonly wave = this.c('wave', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly heroesBtn = this.c('pet_btn', ColorBtn);
  private readonly teamBtn = this.c('teamBtn', ColorBtn);
  private readonly talentBtn = this.c('talentBtn', ColorBtn);
  private readonly heaps = heaps.map(([, button]) => this.c(button, DropHeap));
  private battle?: BattleSceneLink;

  override onOpen(): void {
    CanyonModule.Ins.offerTalents(false);
  }

  protected override onShow(): void {
    const canyon = CanyonModule.Ins;
    this.listen(this.closeBtn, TouchEventType.Click, this.leave);
    this.listen(this.heroesBtn, TouchEventType.Click, () => UIMgr.Ins.open('CanyonBagView', ViewLayerType.Window));
    this.listen(this.teamBtn, TouchEventType.Click, () => UIMgr.Ins.open('CanyonFormationView', ViewLayerType.Window));
    this.listen(this.talentBtn, TouchEventType.Click, showTalents);
    for (const [list, button, type] of heaps) {
      this.listen(this.c(button, ScaleButton), TouchEventType.Click, () => {
        if (canyon.info?.[list]?.entities?.length) CanyonProxy.Ins.claimDrops(type);
        else toast.show('暂无可领取的奖励');
      });
    }
    this.listen(canyon, CanyonModuleEventType.BattleOpened, () => this.battle?.start());
    this.listen(canyon, CanyonModuleEventType.DropsClaimed, this.showHeaps);
    this.listen(canyon, CanyonModuleEventType.InfoChanged, this.showWave);
    this.listen(canyon, CanyonModuleEventType.WaveCleared, this.onCleared);
    this.battle ??= new BattleSceneLink(BattleSceneMgr.Ins.getScene(BattleType.Canyon));
    this.battle.link({}, this.field);
  }

  protected override onHide(): void {
    this.battle?.unlink(BattleSceneMgr.Ins.battleLayer);
    for (const heap of this.heaps) heap.clear();
  }

  protected override onVisibleChanged(): void {
    if (this.isShown) this.battle?.scene.focus(this.visible);
  }

  protected override onDestroy(): void {
    if (!this.battle?.scene.hasBattles) this.battle?.clear(false);
    this.battle = undefined;
  }

  override refresh(): void {
    this.showWave();
    this.showHeaps();
  }

  /** Where a chosen talent flies. */
  talentBtnWorldPos(): PointLike {
    return this.talentBtn.node.toWorld();
  }

  private showWave(): void {
    this.wave.string = `第${CanyonModule.Ins.wave}波`;
  }

  /** The divine weapons of the running wave are among the others already. */
  private showHeaps(): void {
    const { info } = CanyonModule.Ins;
    for (const [i, [list]] of heaps.entries()) {
      const coming = list === 'magicalDrops' ? countOf(info?.waveDrops?.[list]) : 0;
      this.heaps[i]!.count = countOf(info?.[list]) - coming;
    }
  }

  private onCleared(_canyon: CanyonModule, [drops, place]: [CanyonWaveDrops?, PointLike?]): void {
    if (!drops || !place) return;
    for (const [i, [list]] of heaps.entries()) this.heaps[i]!.receive(drops[list], place);
  }

  /** The battles go on, but the player is at home. */
  private leave(): void {
    if (MainStateMgr.Ins.state !== FeatureId.Risk) MainStateMgr.Ins.setState(FeatureId.Risk, true);
    this.close();
  }
}

sampleArgs(CanyonWaveView, () => {
  sampleCanyon();
  const record = sampleField(BattleType.Canyon, 'CanyonField');
  if (record) record.fieldMode = FieldMode.Canyon;
  return undefined;
});
