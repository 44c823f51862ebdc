import { beforeEach, expect, test } from 'vitest';
import { tableText } from '../../../world/tables/packTables';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { plainText } from '../../engine/text/markup';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { RoleInfo } from '../../player/RoleMsg';
import { RecordKind } from './FriendPetEnum';
import { PetMail, PetRecord } from './FriendPetMsg';
import { FriendPetRecordText, TextViewer } from './FriendPetRecordText';
import { formatText, wrapText } from './petMarkup';
import { FriendPetInteractTable, FriendPetMailTextTable, FriendPetRecordTextTable } from './servantTables';

const ME = 7;
beforeEach(() => {
  for (const table of [FriendPetInteractTable, FriendPetMailTextTable, FriendPetRecordTextTable])
    table.parse(tableText(table.name));
  RoleModule.Ins.applySnapshot(ProtoCodec.create(RoleInfo, { roleId: ME }));
});

test('names show as they are, whatever players call themselves', () => {
  const names = { masterName: '{2}', petName: '<b>$&</b>', otherName: "A&'" };
  const text = formatText('{1}·{2}·{3}·{4}·{5}', names, {
    indent: 2,
    textColor: '604c3f',
    outlineColor: '2f1207',
    link: { text: '再次抓捕>>', handler: 'onLink', param: { name: '">' } },
  });
  expect(plainText(text)).toBe("  {2}·<b>$&</b>·A&'·A&'·再次抓捕>>");
});

test.each([
  ['一二三四五六', '一二三\n四五六'],
  ['一二三四', '一二三\n四'],
  ['<color=#ffffff>一二三</c>', '<color=#ffffff>一二三</c>'],
  ['&lt;&amp;三四', '&lt;&amp;三\n四'],
  ['abcdef', 'abcd\nef'],
  ['一<b>二三</b>四', '一<b>二三\n</b>四'],
])('%s breaks after three characters of full width', (text, lines) => {
  expect(wrapText(text, 3)).toBe(lines);
});

const { Win, Lose, Draw } = BattleResult;

test('each party reads of a fight what it means to them', () => {
  const lines = [TextViewer.Master, TextViewer.Pet, TextViewer.Other, undefined].map(viewer =>
    FriendPetRecordText.recordText(RecordKind.Seize, Win, viewer),
  );
  expect(lines).toEqual([
    '{3}战胜了您，夺走了您的灵仆{2}',
    '{3}战胜了{1}，将您收为灵仆',
    '您战胜了{1}，夺得其灵仆{2}',
    '',
  ]);
  expect(FriendPetRecordText.recordText(RecordKind.Seize, Draw, TextViewer.Master)).toBe('');
  const titles = [Win, Lose, Draw, 0].map(result => FriendPetRecordText.mailText(RecordKind.Seize, result, 1).title);
  expect(titles).toEqual(['灵仆被夺', '强夺失败', '灵仆被夺', '灵仆被夺']);
  expect(FriendPetRecordText.mailText(RecordKind.Kind4, Win, 1)).toEqual({ title: '未知标题', text: '' });
  expect(plainText(FriendPetRecordText.recordText(RecordKind.Interact, 1, TextViewer.Pet))).toMatch(
    /^\[品茶\]\{1\}邀您/,
  );
});

test.each([
  [RecordKind.Catch, Win, 'master', '再次抓捕>>'],
  [RecordKind.Rebel, Win, 'master', '再次抓捕>>'],
  [RecordKind.AskHelp, Win, 'master', '立即复仇>>'],
  [RecordKind.AskHelp, Lose, 'master', ''],
  [RecordKind.Rebel, Win, 'pet', ''],
  [RecordKind.Release, Win, 'master', ''],
])('record %i with result %i leads the %s on by “%s”', (kind, battleResult, party, link) => {
  const record = ProtoCodec.create(PetRecord, { kind, battleResult, [party]: { roleId: ME } });
  expect(FriendPetRecordText.recordLink(record)).toBe(link);
});

test.each([
  [-1, '已过期'],
  [0, '已过期'],
  [3600, '剩余60分'],
  [3601, '剩余1时'],
  [86400, '剩余24时'],
  [200_000, '剩余2天'],
])('%i seconds before it expires, a letter says %s', (seconds, text) => {
  const mail = ProtoCodec.create(PetMail, { expireDt: TimeMgr.Ins.serverTime() + seconds });
  expect(FriendPetRecordText.expireText(mail)).toBe(text);
});
