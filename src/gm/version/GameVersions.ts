import { readJson } from '../../core/base/readJson';
import { Logger } from '../../core/log/Logger';
import { versionFiles } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { drivers } from '../../engine/drivers';
import { runSigned } from './runSigned';

/** The versions of the game that the asset server has. */
export class GameVersions {
  /** The one that runs. */
  current = String(globalThis._mkVer_ || mkVer);
  /** The newest comes first. */
  all: readonly string[] = [];

  /** Calls back once what runs is known, and again with the others. */
  load(onChange: () => void): void {
    const server = serverAddress();
    Logger.log('版本列表', server + versionFiles.list);
    const fetchText = (path: string, done: (text?: string) => void) =>
      $HttpMgr.get(`${server}${path}${drivers.clock.now()}`, (_, text) => done(text as string | undefined));
    fetchText(versionFiles.script, async (script = '') => {
      await runSigned(script, versionFiles.scriptKey);
      this.current = String(globalThis._mkVer_ || globalThis.curVer || mkVer);
      onChange();
      fetchText(versionFiles.list, text => {
        this.all = this.offered(text);
        onChange();
      });
    });
  }

  /** An installed app can't go back behind what was installed. */
  private offered(text?: string): string[] {
    const isList = text?.startsWith('['); // servers may answer with a page
    const numbers = isList && readJson<readonly unknown[]>(text, 'The versions');
    if (!numbers) return [];
    const known = numbers.map(Number).sort((a, b) => b - a);
    const versions = known.filter(version => !$isNative || version > Number(_installVer_)).map(String);
    return versions.includes(this.current) ? versions : [this.current, ...versions];
  }
}

function serverAddress(): string {
  if ($preview) return versionFiles.previewServer;
  return $isNative ? (globalThis.cdnUrl ?? '') : assetSettings.remoteServer;
}
