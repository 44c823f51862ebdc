import { expect, test, vi } from 'vitest';
import { ByteWriter } from '../../core/codec/ByteWriter';
import { pack } from '../../core/codec/QuickLz';
import { LanguageType } from '../../core/enums/LanguageType';
import { TablePackLoader } from '../../core/text/TablePackLoader';
import { LoginStateType } from '../../data/LoginStateType';
import { clock, files } from '../../engine/headless/drivers';
import { SettingModule } from '../../tools/settings/SettingModule';
import { HostConfig } from '../config/HostConfig';
import { LoginFlow } from './LoginFlow';

/** With one text for labels. */
function languagePackage(text: string, translation: string): Uint8Array {
  const file = new ByteWriter();
  file.writeInt(1);
  file.writeString('main');
  for (const texts of [[], [text, translation], []]) {
    const section = new ByteWriter();
    for (const part of texts) section.writeString(part);
    file.writeInt(section.length);
    file.writeInt(texts.length / 2);
    file.append(section);
  }
  return pack(file.buffer);
}

test('the package comes in the version that the centre names, and after four failures the login stops', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  HostConfig.Ins.tabVer = '7';
  SettingModule.Ins.language = LanguageType.English;
  const done = vi.fn();
  LoginFlow.Ins.loadLanguagePackage(done);
  clock.advance(1);
  expect([files.requests.length, LoginFlow.Ins.state, done.mock.calls]).toEqual([
    4,
    LoginStateType.TablePackFailed,
    [],
  ]);
  files.add({ 'config/lang_en.7.bin': languagePackage('确定', 'OK') });
  LoginFlow.Ins.loadLanguagePackage(done);
  clock.advance(1);
  expect([done.mock.calls.length, TablePackLoader.getResText('确定')]).toEqual([1, 'OK']);
  vi.restoreAllMocks();
});
