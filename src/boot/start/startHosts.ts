import type { HostCall } from '../../platform/hosts/HostCall';

/** What start-up alone asks of mini-game hosts. */
interface StartHosts {
  /** WeChat and QQ. */
  wx?: {
    getAccountInfoSync(): { miniProgram: { appId: string; envVersion?: string; version?: string } };
    getFileSystemManager(): {
      readCompressedFileSync(file: { filePath: string; compressionAlgorithm: 'br' }): ArrayBuffer;
    };
    setKeepScreenOn?(call: HostCall & { keepScreenOn: boolean }): void;
    onMemoryWarning?(listener: () => void): void;
    triggerGC?(): void;
    onNetworkWeakChange?(listener: (change: { weakNet: boolean }) => void): void;
  };
  /** OPPO. */
  qg?: {
    setLoadingProgress?(options: { progress: number }): void;
    loadingComplete?(call: HostCall): void;
    reportMonitor?(name: string): void;
    onMonitorReport?(listener: (report: { code: number; msg?: string }) => void): void;
  };
}

export const startHosts = globalThis as StartHosts;
