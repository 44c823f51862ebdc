import { expect, test, vi } from 'vitest';
import { clearSingles } from '../../core/base/single';
import { LanguageType } from '../../core/enums/LanguageType';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { SDKMgr } from '../../platform/SDKMgr';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { SettingModule } from './SettingModule';
import { SettingModuleEventType } from './SettingModuleEventType';
import { SettingVo } from './SettingVo';

let events: string[];

/** As after a start of the client. */
function start(): SettingModule {
  clearSingles();
  events = [];
  const settings = SettingModule.Ins;
  for (const [name, type] of Object.entries(SettingModuleEventType)) {
    if (typeof type === 'number') settings.on(type, () => events.push(name), {});
  }
  settings.loadCache();
  return settings;
}

test('a change is announced, heard and there again after the next start', () => {
  const settings = start();
  settings.musicOn = false;
  settings.soundVolume = 0.2;
  settings.soundVolume = 0.2;
  settings.language = LanguageType.English;
  settings.idleSeconds = Number.MAX_VALUE; // never
  expect(events).toEqual([
    'IdleTimeChanged',
    'MusicChanged',
    'SoundVolumeChanged',
    'LanguageChanged',
    'IdleTimeChanged',
  ]);
  const { musicEnabled, soundEnabled, soundVolume } = AudioMgr.Ins;
  expect([musicEnabled, soundEnabled, soundVolume]).toEqual([false, true, 0.2]);
  const { musicOn, language, idleSeconds, voiceVolume } = start();
  expect([musicOn, language, idleSeconds, voiceVolume]).toEqual([false, LanguageType.English, Number.MAX_VALUE, 1]);
});

test('the latest account stands first, and can be forgotten', () => {
  const settings = start();
  for (const account of ['a', 'b', 'a', 'a', '']) settings.addRecentAccount(account);
  settings.addRecentAccount('c');
  settings.removeRecentAccount('b');
  settings.removeRecentAccount('b');
  expect(events).toEqual(['IdleTimeChanged', 'RecentAccountMoved', 'RecentAccountMoved', 'RecentAccountRemoved']);
  expect(start().recentAccounts.toArray()).toEqual(['c', 'a']);
});

test('the record of an older version lacks what it lacks, but takes accounts', () => {
  UserCacheMgr.Ins.setGlobal('SettingModule', Object.assign(new SettingVo(), { musicOn: false }));
  start().addRecentAccount('a');
  const { musicOn, idleSeconds, recentAccounts } = start();
  expect([musicOn, idleSeconds, recentAccounts.toArray()]).toEqual([false, undefined, ['a']]);
});

test('the device vibrates while somebody plays who wants it', () => {
  const settings = start();
  const vibrate = vi.spyOn(SDKMgr.Ins.sdk, 'vibrate');
  AudioMgr.Ins.vibrate();
  settings.onLogin();
  AudioMgr.Ins.vibrate();
  settings.vibrateOn = false;
  AudioMgr.Ins.vibrate();
  settings.vibrateOn = true;
  settings.signOut();
  AudioMgr.Ins.vibrate();
  expect(vibrate).toHaveBeenCalledOnce();
});
