import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { LanguageType } from '../../core/enums/LanguageType';

/** What the device keeps. What the record of an older version lacks stays absent. */
@RegisterClass('SettingVo')
export class SettingVo {
  declare musicOn: boolean;
  declare soundOn: boolean;
  /** 0 to 1, as all volumes. */
  declare bgmVolume: number;
  declare voiceVolume: number;
  declare soundVolume: number;
  declare vibrateOn: boolean;
  declare language: LanguageType;
  /** The latest first. */
  declare recentAccounts: List<string>;
  /** Without a touch, until the adventure offers to go on by itself. `Number.MAX_VALUE`: never. */
  declare idleSeconds: number;

  /** For a new device. */
  static create(): SettingVo {
    return Object.assign(new SettingVo(), {
      musicOn: true,
      soundOn: true,
      bgmVolume: 1,
      voiceVolume: 1,
      soundVolume: 0.7,
      vibrateOn: true,
      language: LanguageType.Chinese,
      recentAccounts: new List<string>(),
      idleSeconds: 600,
    });
  }
}
