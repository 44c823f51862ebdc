import { drivers } from '../../engine/drivers';

/** While the player waits for the host: until the returned function is called, at most `seconds`. */
export function blockScreen(seconds = 30): () => void {
  $showLoading();
  let isBlocked = true;
  const release = () => {
    if (isBlocked) $hideLoading();
    isBlocked = false;
    drivers.clock.clear(timer);
  };
  const timer = drivers.clock.setTimeout(release, seconds * 1000);
  return release;
}
