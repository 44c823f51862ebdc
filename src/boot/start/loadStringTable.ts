import { build } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { filled } from './buildText';
import { StringTable } from './StringTable';
import '../../core/globals';

/** The code may need it from its first line on, so that waits for `done`. Most builds have none. */
export function loadStringTable(done: () => void): void {
  const install = (text: string) => {
    const table = new StringTable(text);
    globalThis.$$ = index => table.get(index);
    console.log('hlen', table.headerLength);
    done();
  };
  if ($QQ) install($QQBin('extjs.svg'));
  else if ($wechat) installPacked(install, done);
  else if ($preview) done();
  else {
    if ($isNative) $nativeBin('assets/tab_extjs.bin', install);
    else download(install, done);
    globalThis.$wx_ok = true;
  }
}

function installPacked(install: (text: string) => void, done: () => void): void {
  let text: string;
  try {
    text = $wxBin('extjs.svg');
  } catch (error) {
    console.error('readCompressedFile fail', error);
    done();
    return;
  }
  install(text);
}

function download(install: (text: string) => void, done: () => void): void {
  const path = filled(build.stringTable);
  if (!path) {
    done();
    return;
  }
  const address = `${assetSettings.remoteServer}/${path}`;
  console.log('extJsPath', address);
  $postUrlBin(address, install);
}
