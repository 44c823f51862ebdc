import { port } from '../engine/port';

/** Progress in a task of an activity. */
interface ActTaskTip {
  /** The activity's id. */
  code: number;
  title: string;
  descStr: string;
  curValue: number;
  maxValue: number;
  /** Milliseconds before it shows. */
  delay: number;
}

/** What activities need of features that stand above them. Each fills its share. */
export const actPort = port({
  /** A short note at the top of the screen; a tap on it leads to the activity. */
  showTaskTip: (_tip: ActTaskTip): void => {},
});
