import { engine } from '../Engine';
import { setErrorReporter } from '../report';
import { forgetJobs } from '../Scheduler';
import { clock, useHeadlessDrivers } from './drivers';

/** As it has just started: an empty scene in a window of the design's size, nobody listens, and no timer waits. */
export function resetEngine(): void {
  setErrorReporter();
  useHeadlessDrivers();
  for (const type of ['hide', 'show', 'resize', 'restart', 'end'] as const) engine.off(type);
  engine.setHidden(false);
  engine.timeScale = engine.speed = 1;
  engine.frameRate = 60;
  engine.screen.insets = { left: 0, top: 0, right: 0, bottom: 0 };
  engine.resize(720, 1280);
  engine.setDesignSize(720, 1280, 'width');
  for (const child of [...engine.root.children]) child.destroy();
  engine.step();
  forgetJobs();
  clock.reset();
}
