import { TimerMgr } from '../../../core/time/TimerMgr';
import { RoleModule } from '../../../player/RoleModule';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import type { ActRank } from '../../popups/actRanks';
import { RaceRankItem } from './RaceRankItem';
import { RaceView } from './RaceView';
import { runnersAround } from './races';
import { ScrollingBgComponent } from './ScrollingBgComponent';

/** Units per second. */
const [SPEED, FULL_SPEED] = [50, 520];
/** Seconds. */
const RUN = 1;
const [BOB, QUICK_BOB] = [0.9, 0.1];

/** The player on the track, between those who are nearest. */
export abstract class TrackRaceView<Config = unknown> extends RaceView<Config> {
  readonly ownRow = this.c('ownRow', RaceRankItem);
  readonly rows = Array.from({ length: 6 }, (_, i) => this.c(`row${i + 1}`, RaceRankItem));
  readonly strips = ['bg_1', 'bg_2'].map(name => this.c(name, ScrollingBgComponent));
  private readonly rush = this.c('rush', SpinePlayer);
  /** In the player's lane, as long as that is empty. */
  private readonly invitation = this.g('invitation');
  private runTimer = 0;

  protected override onShow(): void {
    super.onShow();
    this.speedUp(false);
  }

  protected override showPlaces(ranks: readonly ActRank[]): void {
    const { own, others } = runnersAround(ranks, RoleModule.Ins.info?.roleId);
    this.ownRow.data = { entry: own };
    this.invitation.active = !own;
    this.rows.forEach((row, i) => {
      row.data = { entry: others[i] };
    });
  }

  protected override race(ranks: readonly ActRank[]): void {
    this.showPlaces(ranks);
    this.speedUp(true);
    TimerMgr.Ins.remove(this.runTimer);
    this.runTimer = TimerMgr.Ins.once(RUN, () => this.moveEnd());
  }

  protected moveEnd(): void {
    this.rest();
  }

  protected override rest(): void {
    TimerMgr.Ins.remove(this.runTimer);
    this.speedUp(false);
    this.held.show();
  }

  /** Until the run is over, the player stays in the hall, and nobody reads names. */
  private speedUp(isOn: boolean): void {
    for (const strip of this.strips) strip.startScroll(isOn ? FULL_SPEED : SPEED);
    for (const { textNode } of [this.ownRow, ...this.rows]) textNode.opacity = isOn ? 0 : 255;
    this.ownRow.setBobDuration(isOn ? QUICK_BOB : BOB);
    this.rush.node.active = isOn;
    this.rush.play('loop', true);
    ActModule.Ins.emit(ActModuleEventType.ShowHallNode, isOn);
  }
}
