import { RegisterClass } from '../core/base/RegisterClass';

/** What was last typed into the screen on which battles are tried out. The device keeps it for everybody. */
@RegisterClass('BattleTestSettings')
export class BattleTestSettings {
  /** Units, as they were typed. */
  codes = '';
  /** A stage, as it was typed. */
  passID = '';
  rate = 1;
  replay = false;
}
