import { beforeEach, expect, test, vi } from 'vitest';
import { tableText } from '../../../world/tables/packTables';
import { ItemTable } from '../../bag/item/ItemTable';
import { fill } from '../../core/tables/testing';
import { escapeMarkup, plainText } from '../../engine/text/markup';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { HeroTable } from '../../hero/HeroTable';
import { MailTable } from './MailTable';
import { buildBody } from './mailBody';
import { contentOf } from './sampleMails';

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  ItemTable.parse(tableText('ItemTable'));
  const hero = Object.assign(Array<string | number>(26).fill(''), { 0: 401, 23: 9, 25: '内部名' });
  fill(HeroTable, hero);
  fill(HeroModelTable, [9, '青岚']);
  fill(MailTable, [1, '', '["公告"]'], [5, '', '["甲","乙","丙"]'], [6, '', '没有分段'], [176, '', '来信']);
});

const PILL = 30000002;
const PILLS = `<color=#6f9ad4> 经验丹</color> x5`;

test.each<[name: string, key: number, params: string, text: string, content?: string]>([
  ['its pieces without values', 5, '[]', '甲乙丙'],
  ['a value behind each piece, and none behind the last', 5, '[[1,8],[0,9],[1,"x"],[1,"y"]]', '甲 8乙丙 x'],
  ['things by their names', 5, `[[2,[[3,${PILL},5],[3,${PILL},5]]]]`, `甲${PILLS}${PILLS}乙丙`],
  [
    'one thing, a player, something unknown',
    5,
    `[[3,["",${PILL},3]],[3,["道友",7,5]],[3,["",1,99]]]`,
    '甲 经验丹乙 道友丙',
  ],
  ['a hero as players know it, and an unknown one', 5, '[[3,["",401,4]],[3,["",402,4]]]', '甲 青岚乙 丙'],
  ['a thing without a name', 5, '[[3,["",404,3]]]', '甲 乙丙'],
  ['what players are called is no markup', 5, '[[1,"<b>"],[3,["<i>",7,5]]]', '甲 &lt;b&gt;乙 &lt;i&gt;丙'],
  ['a template in one piece', 6, '[]', '没有分段'],
  ['no values at all: no text either', 5, '', ''],
  ['damaged values', 5, '[[', '甲乙丙'],
  ['values in another form', 5, '[8,[3,8],{"1":8}]', '甲乙丙'],
  ['an unknown template', 404, '[]', ''],
  ['operators write markup', 1, '[]', '<b>大</b>家好', contentOf('<b>大</b>', '家好')],
  ['what operators wrote can’t be read', 1, '[]', '公告', '["'],
  ['players write none', 176, '[]', '&lt;b&gt;大&lt;/b&gt;', contentOf('<b>大</b>')],
  ['a letter that can’t be read', 176, '[]', '来信', '["'],
  ['a letter that is no list', 176, '[]', '来信', '{"length":1}'],
])('a mail says: %s', (_, key, params, text, content = '') => {
  expect(buildBody({ key, params, content })).toBe(text);
});

test.each(['"不见不散"', '&quot;', '&amp;lt;b&gt;', "it's &#039;", '\\n<color=#f00>', '&nbsp;&'])(
  'what a player writes is what the other one reads: %s',
  text => {
    const letter = { key: 176, params: '[]', content: contentOf(text).replaceAll('&apos;', '&#039;') };
    expect(plainText(buildBody(letter))).toBe(text);
    expect(buildBody(letter)).toBe(escapeMarkup(text));
  },
);
