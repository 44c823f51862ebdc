import { build } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { filled } from './buildText';
import '../../core/globals';

/** From where this kind of build has it; an app has read its own by now. The game can do without. */
export function loadResTable(): void {
  if (globalThis.$resTab) return;
  if ($QQ) keepResTable(() => $QQBin('res.json'));
  else if ($wechat) keepResTable(() => $wxBin('res.json'));
  else if (!$isNative && !$preview) download();
}

function download(): void {
  const path = filled(build.resTable);
  if (!path) {
    $cloge('res.json json err!');
    return;
  }
  const address = `${assetSettings.remoteServer}/${path}`;
  $clog('resJsonUrl', address);
  $postUrlBin(address, text => keepResTable(() => text));
}

/** JSON, which some hosts have parsed already. */
export function keepResTable(read: () => string | Record<string, unknown>): void {
  try {
    const table = read();
    if (!table) throw new Error('there is none');
    globalThis.$resTab = typeof table === 'string' ? JSON.parse(table) : table;
    $clog('res.json ok!');
  } catch (error) {
    $cloge('res.json json err!', error);
  }
}
