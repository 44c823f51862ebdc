import { drivers } from '../../engine/drivers';
import { ClientLog } from './ClientLog';
import { describeDevice } from './describeDevice';
import { watchHost } from './watchHost';

/** First of the start-up scripts: what follows may already fail. It needs the engine and nothing of the game. */
export function startClientLog(): void {
  globalThis.$enableHttp2 = true;
  globalThis.$useHighPerformanceMode = true;
  const log = new ClientLog();
  globalThis.$log = log;
  describeDevice(log);
  drivers.clock.setTimeout(() => watchHost(log), 1);
}
