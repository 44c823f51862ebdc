import { build } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { filled } from './buildText';
import '../../core/globals';

declare global {
  /** Where the build has put the resources. */
  var $resTab: Record<string, unknown> | undefined;
}

/** From where this kind of build has it. */
export function loadResTable(): void {
  if (globalThis.$resTab) return;
  if ($QQ) keepResTable($QQBin('res.json'));
  else if ($wechat) keepResTable($wxBin('res.json'));
  else if ($isNative) $nativeBin('assets/tab_res.bin', keepResTable);
  else if (!$preview) download();
}

function download(): void {
  const path = filled(build.resTable);
  if (!path) {
    keepResTable('');
    return;
  }
  const address = `${assetSettings.remoteServer}/${path}`;
  $clog('resJsonUrl', address);
  $postUrlBin(address, keepResTable);
}

export function keepResTable(text: string): void {
  try {
    if (!text) throw new Error('there is none');
    globalThis.$resTab = JSON.parse(text);
    $clog('res.json ok!');
  } catch {
    $cloge('res.json json err!');
  }
}
