import { expect, test, vi } from 'vitest';
import { LanguageType } from '../../core/enums/LanguageType';
import { TablePackLoader } from '../../core/text/TablePackLoader';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { GameLabel, playerLanguage } from './GameLabel';

function makeLabel(string = ''): GameLabel {
  const label = new Node('label').addComponent(GameLabel);
  label.string = string;
  engine.root.addChild(label.node);
  return label;
}

const bitmapFont = 'info size=20\nchar id=65 x=0 y=0 width=9 height=9 xoffset=0 yoffset=0 xadvance=10';

test.each([
  ['res/fonts/song.ttf', ['song.ttf']],
  ['res/fonts/song', ['song.ttf']],
  ['res/fonts/hurt.fnt', ['hurt.fnt', 'hurt.png']],
  ['res/fonts/bmf/hurt', ['bmf/hurt.fnt', 'bmf/hurt.png']],
])('the font %s comes from %s', (source, expected) => {
  files.add({ 'song.ttf': '', 'hurt.fnt': bitmapFont, 'hurt.png': { width: 9, height: 9 } });
  const label = makeLabel();
  label.source = source;
  clock.advance(0.1);
  expect(label.font).toBeDefined();
  expect(files.requests).toEqual(expected.map(file => `/assets/res/fonts/${file}`));
});

test('a font is held once while it is shown, and stays when the next one is missing', () => {
  files.add({ 'song.ttf': '', 'kai.ttf': '' });
  const label = makeLabel();
  label.source = 'res/fonts/song';
  clock.advance(0.1);
  const font = label.font!;
  label.source = 'res/fonts/gone';
  clock.advance(0.1);
  expect([label.font, font.refCount]).toEqual([font, 2]);

  const release = files.hold('kai.ttf');
  label.source = 'res/fonts/kai';
  clock.advance(0.1);
  label.source = '';
  clock.advance(0.1);
  release();
  clock.advance(0.1);
  expect([label.font, font.refCount]).toEqual([undefined, 1]);

  label.source = 'res/fonts/song';
  clock.advance(0.1);
  expect(font.refCount).toBe(2);
  label.node.destroy();
  clock.advance(0.1);
  expect(font.refCount).toBe(1);
});

test.each([
  [LanguageType.English, 'Mail'],
  [LanguageType.Chinese, '邮件'],
  [LanguageType.Default, '邮件'],
])("in language %i the prefab's text reads %s, and later texts stay as they are", (language, expected) => {
  vi.spyOn(playerLanguage, 'get').mockReturnValue(language);
  vi.spyOn(TablePackLoader, 'getResText').mockImplementation(text => (text === '邮件' ? 'Mail' : text));
  const label = makeLabel('邮件');
  expect(label.string).toBe(expected);
  label.string = '邮件';
  clock.advance(0.1);
  expect(label.string).toBe('邮件');
  vi.restoreAllMocks();
});
