import { Logger } from '../../core/log/Logger';
import { deviceKeys } from '../../core/settings';
import { drivers } from '../../engine/drivers';

/** Phones whose host draws its own buttons over the top of the game. */
export const TALL_SCREEN = '(max-aspect-ratio: 1/2)';

/** Room for the host's buttons, unless the player has chosen where the game begins. */
export function insetTop(height = 50): void {
  if (drivers.storage.get(deviceKeys.topInset)) return;
  $rootWgt.top = height;
  $rootWgt.align();
  Logger.log('wgtTop', height);
}
