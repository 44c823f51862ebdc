import { RiskMsg } from '../../src/adventure/RiskMsg';
import { now } from './accounts';
import { answers } from './server/answers';

/** How far the player is in the adventure. */
export class Adventure {
  stageInfo = { stage: 1, wave: 1, record: 1 };
  hangupInfo = { hangupDt: now(), maxSeconds: 8 * 3600 };
}

export const risk = answers(RiskMsg, {
  info: (_request, player) => player.get(Adventure),
});
