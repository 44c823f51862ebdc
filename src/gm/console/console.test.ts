// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the console fills them in
import { beforeEach, expect, test, vi } from 'vitest';
import { gm } from '../../../world/game/gm/gm';
import { Heroes } from '../../../world/game/hero/heroes';
import type { Player } from '../../../world/game/server/Player';
import { toast } from '../../core/open/toast';
import { EditBox } from '../../engine/components/EditBox';
import { clock } from '../../engine/headless/drivers';
import { tap, typeText } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { AccountInfoView } from '../screen/AccountInfoView';
import { battleCommands, debugCommands, otherCommands, resourceCommands } from './commandCatalogue';
import { GMCommandItem } from './GMCommandItem';
import { GMCommandPage } from './GMCommandPage';
import { GMCommandParasm } from './GMCommandParasm';
import { GMCommandRow } from './GMCommandRow';

let player: Player;
let toasts: string[];
let sent: { cmd: string; extra: string }[];

beforeEach(() => {
  player = enterGame();
  toasts = [];
  toast.show = text => void toasts.push(text);
  sent = [];
  const handlers = gm.handlers as Record<string, (request: object, player: Player) => object>;
  const answer = handlers['command']!;
  vi.spyOn(handlers, 'command').mockImplementation((request, who) => {
    sent.push(request as (typeof sent)[0]);
    return answer(request, who);
  });
});

const isOpen = () => UIMgr.Ins.isOpen(AccountInfoView);
const rowsOf = (view: AccountInfoView) => view.root!.getComponentsInChildren(GMCommandRow).filter(row => row.isLive);
const names = (view: AccountInfoView) => rowsOf(view).map(row => row.data!.name);
const rowOf = (view: AccountInfoView, name: string) => rowsOf(view).find(row => row.data!.name === name)!;
const boxesOf = (row: GMCommandRow): Node[] => row.boxes.children as Node[];

function openPage(name: string): AccountInfoView {
  const view = openView(AccountInfoView);
  tap(view.g(`${name}Tab`));
  clock.advance(0.1);
  return view;
}

/** On the page of the collection, as if it had been collected. */
function showRow(fields: Partial<GMCommandItem>, ...texts: string[]): GMCommandRow {
  const view = openView(AccountInfoView);
  const commandParasm = texts.map(defaule => Object.assign(new GMCommandParasm(), { defaule }));
  const item = Object.assign(new GMCommandItem(), { commandParasm }, fields);
  view.root!.getComponentsInChildren(GMCommandPage)[0]!.change([item]);
  clock.advance(0.1);
  return rowsOf(view)[0]!;
}

test.each<[what: string, cmd: string, expression: string, texts: string[], extra: string | undefined]>([
  ['the boxes’ texts stand in the request', 'x', '{"a": ${0}, "b": ${1}}', ['1', '"$&"'], '{"a": 1, "b": "$&"}'],
  ['of two equal places the first is filled', 'x', '["${0}", "${0}"]', ['7'], '["7", "${0}"]'],
  ['what is no JSON isn’t sent', 'x', '{"a": ${0}}', [''], undefined],
  ['without an expression nothing is sent', 'x', '', [], undefined],
  ['only commands of ours are run', 'constructor', '{}', [], '{}'],
])('%s', (_, cmd, expression, texts, extra) => {
  tap(showRow({ cmd, expression }, ...texts).btn_ok.node);
  expect(sent.map(request => [request.cmd, request.extra])).toEqual(extra === undefined ? [] : [[cmd, extra]]);
  clock.advance(1);
  expect(isOpen()).toBe(extra === undefined);
});

test('a command of the game’s own is run, and its expression stays here', () => {
  tap(showRow({ cmd: 'addItem', expression: '{}' }, '', 'no such thing', '1').btn_ok.node);
  expect([toasts, sent]).toEqual([['找不到配置'], []]);
});

test('collected commands stand on the first page until their star is tapped again', () => {
  const view = openPage('资源');
  tap(rowOf(view, '一亿元宝').btn_add.node);
  tap(rowOf(view, '添加货币').btn_add.node);
  tap(view.g('收藏Tab'));
  clock.advance(0.1);
  expect(names(view)).toEqual(['一亿元宝', '添加货币']);
  tap(rowOf(view, '一亿元宝').btn_add.node);
  clock.advance(0.1);
  expect(names(view)).toEqual(['添加货币']);
  tap(view.g('资源Tab'));
  clock.advance(0.1);
  const stars = ['一亿元宝', '添加货币'].map(name => rowOf(view, name).mark.source);
  expect(stars).toEqual([expect.stringContaining('grey'), expect.stringContaining('gold')]);
});

test('what was typed is there again when the window is opened anew', () => {
  const view = openPage('调试');
  tap(boxesOf(rowOf(view, '挂机跳关'))[0]!);
  typeText('12');
  tap(view.g('closeBtn'));
  clock.advance(1);
  UIMgr.Ins.close(AccountInfoView, true);
  const row = rowOf(openPage('调试'), '挂机跳关');
  expect(boxesOf(row).map(node => node.getComponent(EditBox)!.string)).toEqual(['12', '1']);
});

/** For boxes that are empty at first. */
const typed: Readonly<Record<string, string>> = {
  关卡: '5',
  道具ID: '30000002',
  灵将ID: '41000109',
  玩家ID: '100884',
  活动ID: '373',
  taskCode: '1130',
  文字: '你好',
};
const all = [...debugCommands, ...resourceCommands, ...otherCommands, ...battleCommands].map(
  ({ fields }) => fields as unknown as GMCommandItem,
);

/** As the row stands there. */
function runRow({ cmd, expression, commandParasm }: GMCommandItem): void {
  const texts = commandParasm.map(box => {
    const { tips_name, defaule } = (box as unknown as { fields: GMCommandParasm }).fields;
    return defaule || typed[tips_name] || '';
  });
  tap(showRow({ cmd, expression }, ...texts).btn_ok.node);
  clock.advance(1);
}

/** Commands of functions that the game doesn't have. */
const notOurs = ['addWorldKingBattleTimes', 'addDailyFortressTimes', 'guildFortressSetGuildNum'];
const isNotOurs = ({ cmd }: GMCommandItem) => notOurs.includes(cmd);

test.each(all.filter(item => !isNotOurs(item)).map(item => [item.name, item] as const))(
  'as it stands there, nobody refuses %s',
  (_, item) => {
    player.get(Heroes).raise(150, 40); // only the best can have their souls cast
    runRow(item);
    expect(toasts.filter(text => /失败|异常|找不到|不对|不支持/.test(text))).toEqual([]);
    expect(isOpen()).toBe(false);
  },
);

test('what the server can’t do it says', () => {
  const refused = all.filter(isNotOurs).flatMap(item => {
    toasts = [];
    runRow(item);
    return toasts.length ? item.cmd : [];
  });
  expect(refused).toEqual(notOurs);
});
