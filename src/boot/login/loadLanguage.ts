import { ByteReader } from '../../core/codec/ByteReader';
import { unpack } from '../../core/codec/QuickLz';
import { LanguageType } from '../../core/enums/LanguageType';
import { AssetBytes } from '../../core/res/AssetBytes';
import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { TablePackLoader } from '../../core/text/TablePackLoader';
import { Asset } from '../../engine/assets/Asset';
import { assetSettings } from '../../engine/assets/Bundle';
import { SettingModule } from '../../tools/settings/SettingModule';
import { HostConfig } from '../config/HostConfig';

const files: { [language in LanguageType]?: string } = {
  [LanguageType.TraditionalChinese]: 'lang_TW',
  [LanguageType.English]: 'lang_en',
};

/** The texts of the player's language: in the version that the centre has named, else as they came with the game. */
export function loadLanguage(done: (error?: unknown) => void): void {
  const assets = ResMgr.resInstance;
  const file = files[SettingModule.Ins.language] ?? 'lang_cn';
  const { tabVer } = HostConfig.Ins;
  const onLoaded = (error: Error | undefined, asset?: Asset) => {
    if (!asset) return done(error);
    assets.addRefs(asset);
    const isRead = readPackage(AssetBytes.toBytes(asset)!);
    assets.decRefs(asset);
    done(isRead ? undefined : new Error(`${file} is damaged`));
  };
  if (tabVer)
    assets.loadRemote(`${assetSettings.remoteServer}/config/${file}.${tabVer}.bin`, { ext: '.bin' }, onLoaded);
  else assets.load(ResPath.configPath(file), Asset, onLoaded);
}

function readPackage(packed: Uint8Array): boolean {
  try {
    return new TablePackLoader().loadAll(new ByteReader().init(unpack(packed)));
  } catch {
    return false;
  }
}
