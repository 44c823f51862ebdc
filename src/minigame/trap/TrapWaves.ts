import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { TrapDefenseModel } from './TrapDefenseModel';
import { TrapDefenseMonster } from './TrapDefenseMonster';
import { levelTable, pathPoints } from './trapBoard';

/** Sends the monsters of a level: wave after wave, each after a countdown. */
@RegisterClass('TrapWaves')
export class TrapWaves extends BaseComponent {
  @field countdownLb!: GameLabel;
  @field waveLb!: GameLabel;
  @field monsterLb!: GameLabel;
  /** From 1 on; after the last one it is one more. */
  private wave = 1;
  /** Of the wave. */
  private spawned = 0;
  /** Seconds of the countdown that are over. */
  private elapsed = 0;

  reset(): void {
    this.stop();
    this.wave = 1;
    this.begin();
  }

  stop(): void {
    this.unscheduleAll();
  }

  /** From where it was stopped. */
  goOn(): void {
    if (this.isLastOver) return;
    const isWaiting = this.elapsed < this.prepTime;
    this.countdownLb.node.opacity = isWaiting ? 255 : 0;
    if (isWaiting) this.schedule(this.countDown, 1);
    else this.schedule(this.spawn, this.level.spawnGap);
  }

  private get level() {
    return levelTable[TrapDefenseModel.Ins.curLevel - 1]!;
  }

  private get isLastOver(): boolean {
    return this.wave > this.level.waveSizes.length;
  }

  private get waveSize(): number {
    return this.level.waveSizes[this.wave - 1]!;
  }

  private get prepTime(): number {
    return this.level.waveWaits[this.wave - 1]!;
  }

  private begin(): void {
    this.spawned = 0;
    this.elapsed = 0;
    this.countdownLb.node.opacity = 255;
    this.waveLb.string = `波数:${this.wave}/${this.level.waveSizes.length}`;
    this.showCounts();
  }

  private showCounts(): void {
    this.monsterLb.string = `怪物:${this.spawned}/ ${this.waveSize}`;
    this.countdownLb.string = String(this.prepTime - this.elapsed);
  }

  private countDown(): void {
    this.elapsed++;
    this.showCounts();
    if (this.elapsed < this.prepTime) return;
    this.unschedule(this.countDown);
    this.goOn();
  }

  private spawn(): void {
    if (this.spawned < this.waveSize) {
      const node = TrapDefenseModel.Ins.monsters.show(pathPoints[0]!);
      node.getComponent(TrapDefenseMonster)!.respawn();
      this.spawned++;
      this.showCounts();
      return;
    }
    this.unschedule(this.spawn);
    this.wave++;
    if (this.isLastOver) return;
    this.begin();
    this.goOn();
  }
}
