import { assetSettings } from '../../engine/assets/Bundle';
import { Logger } from '../log/Logger';
import '../globals';

/** Fetches the list of versioned file names from where the host keeps it. A list that can't be read is skipped. */
export function readRawAssetIndex(name: string, done: (index: ReadonlyMap<string, string>) => void): void {
  const onText = (text: string) => {
    try {
      done(new Map(Object.entries(JSON.parse(text))));
    } catch (error) {
      Logger.warn(`Index ${name} can't be read:`, error);
    }
  };
  if ($QQ) onText($QQBin(name));
  else if ($wechat) onText($wxBin(name));
  else if ($isNative) $nativeBin(`assets/${name}`, onText);
  else $postUrlBin(`${assetSettings.remoteServer}/${name}`, onText);
}
