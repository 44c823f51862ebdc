import { RegisterClass } from '../../../core/base/RegisterClass';
import { single } from '../../../core/base/single';
import { EventDispatcher } from '../../../core/events/EventDispatcher';
import { Logger } from '../../../core/log/Logger';
import { deviceKeys, updateFiles } from '../../../core/settings';
import { drivers } from '../../../engine/drivers';
import { engine } from '../../../engine/Engine';
import { UIMgr } from '../../../ui/view/UIMgr';
import { HostConfig } from '../../config/HostConfig';
import { leaveStartScreen } from '../leaveStartScreen';
import { digestOf } from '../native/digest';
import {
  type NativeShell,
  type NativeUpdater,
  native,
  type UpdateAsset,
  type UpdateEvent,
} from '../native/NativeShell';
import { HotUpdateEventType } from './HotUpdateEventType';
import { readManifest, releaseHost, retarget } from './manifest';
import { toStamp } from './versions';

const RETRIES = 3;
const MEGABYTE = 1024 * 1024;

/** Gives an installed app newer scripts and assets, and then starts it again with them. */
@RegisterClass('HotUpdater')
export class HotUpdater extends EventDispatcher {
  /** Only an installed app has one. */
  static get Ins(): HotUpdater | undefined {
    return $isNative && native.nativeShell ? single(HotUpdater) : undefined;
  }

  /** Of the resources that run now. */
  curVer = mkVer;
  updating = false;
  private readonly shell: NativeShell = native.nativeShell!;
  private readonly updater: NativeUpdater;
  private readonly storagePath = `${this.shell.files.writablePath}v${mkVer}`;
  private readonly manifestPath = this.storagePath + updateFiles.manifest;
  private manifestReadPath = this.manifestPath;
  private updateChecked = false;
  private retryCount = 0;

  constructor() {
    super();
    const { files } = this.shell;
    Logger.log(`热更目录 : ${this.storagePath}`);
    this.updater = this.shell.createUpdater(this.storagePath, this.versionCompare);
    this.updater.checkAsset = this.checkAsset;
    const loaded = readManifest(files, this.manifestPath);
    if (loaded) this.curVer = toStamp(loaded.version);
    else this.manifestReadPath = updateFiles.packagedManifest;
    const manifest = readManifest(files, this.manifestReadPath);
    globalThis.cdnUrl = manifest && releaseHost(manifest);
    globalThis.curVer = this.curVer;
    globalThis.$updateFolder = this.storagePath;
    Logger.log('当前版本:', this.curVer, '安装版本:', mkVer);
    $log.setComm({ packageVersion: mkVer });
  }

  /** The app's updater asks as well. Only the installed version counts: an update replaces the one before. */
  readonly versionCompare = (local: string, remote: string): number => {
    const [from, to] = [toStamp(local), toStamp(remote)];
    Logger.log('本地版本', from, '远端版本', to);
    return from !== to && Number(to) > Number(mkVer) ? -1 : 0;
  };

  /** Asked once. */
  needUpdate(remote: string): boolean {
    if (drivers.storage.get(deviceKeys.testVersion)) {
      Logger.log('测试版本中');
    } else if (!remote) {
      Logger.error('没有热更版本号');
    } else if (this.updateChecked) {
      Logger.log('已经检测过热更');
    } else {
      this.updateChecked = true;
      if (this.versionCompare(this.curVer, remote) < 0) return true;
      Logger.log('已经是最新版本');
    }
    return false;
  }

  tryUpdate(remote: string): void {
    leaveStartScreen();
    if (this.updating) {
      Logger.error('正在更新中');
      return;
    }
    this.updating = true;
    if (this.updater.isNew) this.aimAt(remote);
    this.updater.onEvent = event => this.reactions[event.kind](event);
    this.updater.update();
  }

  /** The manifest that is there speaks of the version that is there. */
  private aimAt(remote: string): void {
    const { files } = this.shell;
    const manifest = readManifest(files, this.manifestReadPath);
    if (!manifest) return;
    const text = JSON.stringify(retarget(manifest, mkVer, toStamp(remote)));
    files.writeText(this.manifestPath, text);
    this.updater.loadManifest(text);
    Logger.log(`动态热更地址：${this.updater.manifest?.packageUrl}`);
  }

  private readonly checkAsset = (path: string, { size, digest }: UpdateAsset): boolean => {
    const bytes = this.shell.files.readBytes(path);
    return bytes.length === size && digestOf(bytes) === digest.toLowerCase();
  };

  private readonly reactions: Record<UpdateEvent['kind'], (event: UpdateEvent) => void> = {
    noManifest: () => this.stop('本地版本信息丢失，请重新安装游戏'),
    manifestNotLoaded: () => this.stop('版本信息下载失败，请检查网络后重试'),
    manifestBroken: () => this.stop('版本信息解析失败，请稍后重试'),
    upToDate: () => this.goOn(),
    progress: event => this.onProgress(event),
    finished: () => this.restart(),
    failed: () => this.onFailed(),
    assetError: ({ assetId, message }) => Logger.error('资源下载失败', assetId, message),
    unpackError: () => Logger.error('资源解压失败'),
  };

  private onProgress({ fraction = Number.NaN, loadedBytes = 0, totalBytes = 0 }: UpdateEvent): void {
    const size = [loadedBytes, totalBytes].map(bytes => Math.round((bytes / MEGABYTE) * 100) / 100).join('/');
    Logger.log('资源更新', `${size}M`);
    this.emit(HotUpdateEventType.Progress, fraction, `${size}M`);
  }

  /** The player may try again. */
  private stop(reason?: string): void {
    if (reason) this.emit(HotUpdateEventType.Status, reason);
    this.updater.onEvent = undefined;
    this.updating = false;
  }

  /** To the login, which waits for the update. */
  private goOn(): void {
    this.emit(HotUpdateEventType.Done, '已经是最新版本，正在进入游戏');
    this.stop();
    UIMgr.Ins.close('HotUpdateView');
    HostConfig.Ins.announce();
  }

  private onFailed(): void {
    Logger.log('更新失败');
    this._retry();
    this.emit(HotUpdateEventType.Status, '更新失败，若长时间没有进度请点击重试');
  }

  /** With the new files, which are found before the old ones. */
  private restart(): void {
    const { files } = this.shell;
    this.emit(HotUpdateEventType.Done, '更新成功');
    this.retryCount = 0;
    this.updater.onEvent = undefined;
    const paths = [...new Set([...(this.updater.manifest?.searchPaths ?? []), ...files.searchPaths])];
    drivers.storage.set(deviceKeys.updatePaths, JSON.stringify(paths));
    files.searchPaths = paths;
    drivers.clock.setTimeout(() => {
      this.emit(HotUpdateEventType.Done, '正在重启游戏...');
      engine.restart();
    }, 1000);
  }

  /** Loads once more what could not be loaded. */
  _retry(): void {
    if (this.retryCount >= RETRIES) {
      this.emit(HotUpdateEventType.Status, '更新失败');
      this.retryCount = 0;
      return;
    }
    this.retryCount++;
    this.emit(HotUpdateEventType.Status, '正在重新下载...');
    this.updater.loadFailedAssets();
  }
}
