/** What the player has changed. */
export enum SettingModuleEventType {
  MusicChanged = 0,
  SoundChanged = 1,
  BgmVolumeChanged = 2,
  VoiceVolumeChanged = 3,
  SoundVolumeChanged = 4,
  VibrateChanged = 5,
  LanguageChanged = 6,
  /** Also when the settings have been read. */
  IdleTimeChanged = 7,
  /** An account that was known is now the latest. */
  RecentAccountMoved = 8,
  RecentAccountRemoved = 9,
}
