declare global {
  /** The page, or the app around it, wants to know: the login service has answered, the player is in the game. */
  var $cmd_login_suc: (() => void) | undefined;
  var $cmd_entry_town: (() => void) | undefined;
}

/** Its errors are not ours. */
export function callHook(name: '$cmd_login_suc' | '$cmd_entry_town'): void {
  try {
    globalThis[name]?.();
  } catch (error) {
    console.warn(name, error);
  }
}
