import { beforeEach, expect, test } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { CurrencyTable } from '../../../data/tables/CurrencyTable';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { parseMarkup } from '../../../engine/text/markup';
import { MainStateMgr } from '../../state/MainStateMgr';
import { openView, startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { GreyEffect } from '../../widgets/GreyEffect';
import { ImageRichText } from '../../widgets/ImageRichText';
import { CommonTipsDialog, type TipsDialogArgs } from './CommonTipsDialog';
import prefab from './CommonTipsDialog.prefab';

registerPrefabs({ 'CommonTipsDialog.prefab.ts': { default: prefab } });

let answers: number[];
const clickCB = ({ kind }: { kind: number }) => void answers.push(kind);

beforeEach(() => {
  answers = [];
  UserCacheMgr.Ins.login(7);
  const row = (icon: string, code: number) => `1\t${code}\t0\t1\t${icon}\t铜钱`;
  CurrencyTable.parse(['', '', '', '', row('gold', 2), row('', 3)].join('\r\n'));
});

/** What the player reads, with pictures by their paths. */
const readMessage = (dialog: CommonTipsDialog) =>
  parseMarkup(dialog.c('message', ImageRichText).string)
    .map(part => ('text' in part ? part.text : `[${part.src}]`))
    .join('');

const cost = [
  [1, 2, 500],
  [1, 3, 1],
];

test.each<[name: string, args: TipsDialogArgs, message: string]>([
  ['a message in parts', { message: [{ text: '退出' }, { text: '？', style: { size: 40 } }] }, '退出？'],
  ['the message before the cost', { message: '退出？', cost }, '退出？'],
  ['the first cost', { cost, actionText: '，刷新？' }, '确定消耗[shuzhi/gold]x500，刷新？'],
  ['a cost as a table has it', { cost: JSON.stringify(cost), reset: true }, '是否花费[shuzhi/gold]x500？'],
  ['other words for the cost', { cost, prefixText: '花', reset: true }, '花[shuzhi/gold]x500？'],
  ['no cost', { cost: [], actionText: '刷新？' }, '确定刷新？'],
  ['no cost, the other way', { cost: '', actionText: '免费刷新？', reset: true }, '免费刷新？'],
  ['a cost without a picture', { cost: [[1, 3, 5]] }, ''],
])('it shows %s', (_, args, message) => {
  expect(readMessage(openView(CommonTipsDialog, args))).toBe(message);
});

test.each([
  ['cancelBtn', 0],
  ['closeBtn', 0],
  ['confirmBtn', 1],
  ['btn_ad', 3],
])('%s answers %i and closes', (button, kind) => {
  const nextAdTime = TimeMgr.Ins.serverTime() + 60;
  const dialog = openView(CommonTipsDialog, { modal: true, clickCB, adInfo: { btn_lb: '次数1/5', nextAdTime } });
  tap(dialog.g(button));
  expect([answers, UIMgr.Ins.isOpen(CommonTipsDialog)]).toEqual([[kind], false]);
});

test('a tap beside it closes it without an answer, unless only its buttons may', () => {
  const beside = { x: 360, y: 100 };
  openView(CommonTipsDialog, { message: '？', clickCB, modal: true });
  tap(beside);
  expect(UIMgr.Ins.isOpen(CommonTipsDialog)).toBe(true);
  openView(CommonTipsDialog, { message: '？', clickCB });
  tap(beside);
  expect([UIMgr.Ins.isOpen(CommonTipsDialog), answers]).toEqual([false, []]);
});

test('it can be taken back before it is there', () => {
  startUI().open(CommonTipsDialog, ViewLayerType.Window, { message: '？' })!.close();
  clock.advance(1);
  expect(UIMgr.Ins.isOpen(CommonTipsDialog)).toBe(false);
});

test('the wait for the next advertisement runs down', () => {
  const nextAdTime = TimeMgr.Ins.serverTime() + 2;
  const dialog = openView(CommonTipsDialog, { message: '？', adInfo: { btn_lb: '次数1/5', nextAdTime } });
  const wait = dialog.c('lb_ad2', GameLabel);
  expect([wait.string, dialog.g('btn_ad').getComponent(GreyEffect)?.enabled]).toEqual(['1秒后可继续观看', true]);
  clock.advance(2);
  expect(wait.string).toBe('');
  openView(CommonTipsDialog, { message: '？', adInfo: { btn_lb: '次数1/5', nextAdTime } });
  expect(dialog.g('btn_ad').getComponent(GreyEffect)?.enabled).toBe(false);
});

test('"not again today" holds for whatever was answered, and then the answer is yes', () => {
  const ask = () => {
    MainStateMgr.Ins.confirm<TipsDialogArgs>({ message: '花费？', cb: true, source: 'shop', clickCB });
    clock.advance(1);
  };
  startUI();
  ask();
  const dialog = UIMgr.Ins.getView(CommonTipsDialog)!;
  tap(dialog.g('cb_tips'));
  tap(dialog.g('cancelBtn'));
  clock.advance(1);
  ask();
  expect([answers, UIMgr.Ins.isOpen(CommonTipsDialog)]).toEqual([[0, 1], false]);
  UserCacheMgr.Ins.setDayText('tomorrow');
  ask();
  expect(UIMgr.Ins.isOpen(CommonTipsDialog)).toBe(true);
});

test('an answer may ask the next question, and the tick still belongs to the first', () => {
  const next = { message: '第二问？', cb: true, source: 'second', clickCB };
  const dialog = openView(CommonTipsDialog, {
    message: '第一问？',
    cb: true,
    source: 'first',
    clickCB: () => void UIMgr.Ins.open(CommonTipsDialog, ViewLayerType.Window, next),
  });
  tap(dialog.g('cb_tips'));
  tap(dialog.g('confirmBtn'));
  clock.advance(1);
  expect(['first', 'second'].map(source => UserCacheMgr.Ins.getDaily(source))).toEqual([{ isSkip: true }, undefined]);
  expect([dialog.isOpen, readMessage(dialog)]).toEqual([true, '第二问？']);
  tap(dialog.g('confirmBtn'));
  expect(answers).toEqual([1]);
});

test('there is nothing to tick without a key to remember it by', () => {
  expect(openView(CommonTipsDialog, { message: '？', cb: true, source: '' }).g('gp_cb').active).toBe(false);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('CommonTipsDialog')).toEqual([]);
});
