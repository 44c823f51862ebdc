import { drivers } from '../../engine/drivers';
import '../globals';

/** While assets are being worked on, an address that no cache knows yet. */
export function freshAddress(url: string): string {
  return $preview ? `${url}${url.includes('?') ? '&' : '?'}t=${drivers.clock.now()}` : url;
}
