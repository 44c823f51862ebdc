import { toast } from '../../core/open/toast';
import { drivers } from '../../engine/drivers';

/** Milliseconds. */
const INTERVAL = 1000;

let known: Set<string> | undefined;

/** Tells developers of every global that appears from now on: mostly somebody has forgotten a `const`. */
export function watchGlobals(): void {
  if (known) return;
  // Nobody needs to hear of a developer's logins.
  globalThis.$cmd_login_suc = globalThis.$cmd_entry_town = () => {};
  const names = new Set(Object.getOwnPropertyNames(globalThis));
  known = names;
  drivers.clock.setInterval(() => {
    for (const name of Object.getOwnPropertyNames(globalThis)) {
      if (names.has(name)) continue;
      names.add(name);
      toast.show(`新的全局变量：${name}`);
    }
  }, INTERVAL);
}
