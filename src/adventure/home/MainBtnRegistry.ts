import type { FeatureId } from '../../data/FeatureId';
import { BTN_TYPE } from './BTN_ID';

/** A button of the main screen. */
export interface MainBtnEntry {
  /** Of its node. */
  name?: string;
  /** A path of `ResPath`; `iconFunc` goes before it. */
  icon?: string;
  iconFunc?(): string;
  /** Without one there is no caption. What `labelFunc` gives takes its place. */
  label?: string;
  labelFunc?(): string;
  showType?: BTN_TYPE;
  /** Its red dot, by `RedDotKey`. */
  noticeType?: number;
  /** Whether it is shown. */
  isOpenFunc(): boolean;
  /** It also waits for this function to open, unless `alwaysShow` is set. */
  unlockModule?: FeatureId;
  alwaysShow?: boolean;
  clickFunc?(): void;
  /** Seconds left; 0 or less is no countdown. */
  timeFunc?(): number;
}

/** The buttons of the main screen, by `BTN_ID`. Features may add and replace them at any time, also across logins. */
export class MainBtnRegistry {
  static readonly btnConfigs: Record<number, MainBtnEntry> = {};

  /** Names of their prefabs. */
  static readonly typePrefabs: Readonly<Partial<Record<BTN_TYPE, string>>> = {
    [BTN_TYPE.ACTIVITY]: 'MainActivityButton',
    [BTN_TYPE.ICON]: 'MainIconButton',
    [BTN_TYPE.FEATURE]: 'MainIconButton',
    [BTN_TYPE.EXTRA]: 'MainIconButton',
    [BTN_TYPE.ICON1]: 'MainIconButton',
  };
}
