import { stopTweens, tween } from '../../../engine/tween';

export interface Step {
  seconds: number;
  run: () => void;
  /** It happens also when something else comes in between. */
  isOwed?: boolean;
}

/** What happens at one place, one thing after the other. */
export class Steps {
  private left: Step[] = [];
  isRunning = false;

  /** Whatever happens there already ends. */
  start(steps: readonly Step[]): void {
    this.cut();
    this.left = [...steps];
    this.isRunning = true;
    this.next();
  }

  private next(): void {
    const step = this.left.shift();
    this.isRunning = step !== undefined;
    if (!step) return;
    tween(this)
      .delay(step.seconds)
      .call(() => this.next())
      .start();
    step.run();
  }

  cut(): void {
    const owed = this.left.filter(({ isOwed }) => isOwed);
    this.drop();
    for (const { run } of owed) run();
  }

  drop(): void {
    stopTweens(this);
    this.left = [];
    this.isRunning = false;
  }
}
