/** Its errors are not ours. */
export function callHook(name: '$cmd_login_suc' | '$cmd_entry_town'): void {
  try {
    globalThis[name]?.();
  } catch (error) {
    console.warn(name, error);
  }
}
