/** Where the adventure's art lies. */
export class HangupRes {
  static readonly resFolder = 'hangup';

  static getPath(name: string): string {
    return `${HangupRes.resFolder}/${name}`;
  }

  static getUiPath(name: string): string {
    return HangupRes.getPath(`ui/${name}`);
  }

  static getSpinePath(name: string): string {
    return HangupRes.getPath(`spine/${name}/${name}`);
  }
}
