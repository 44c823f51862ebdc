import { beforeEach, expect, test, vi } from 'vitest';
import { now } from '../../../world/clock';
import { PlayerTitles } from '../../../world/game/player/titles';
import { veteran } from '../../../world/states/veteran';
import { BagModule } from '../../bag/BagModule';
import { JumpMgr } from '../../core/open/JumpMgr';
import { toast } from '../../core/open/toast';
import { fill } from '../../core/tables/testing';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { TitleModule } from '../title/TitleModule';
import { TitlePanel } from '../title/TitlePanel';
import { SkinModule } from './SkinModule';
import { SkinState } from './SkinState';
import { SummonerSkinPanel } from './SummonerSkinPanel';

type Panel = SummonerSkinPanel | TitlePanel;
const SILK = 30000031;

let said: string[];
beforeEach(() => {
  said = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void said.push(String(text)));
});

const states = (panel: Panel) =>
  panel['choices'].items.map(({ key, state }) => `${Number(key) % 1000} ${SkinState[state]}`);
function choose(panel: Panel, code: number): void {
  panel['list'].notifySelect(panel['choices'].items.findIndex(({ key }) => key === code));
  clock.advance(0.2);
}
function press(panel: Panel): void {
  tap(panel['actionBtn'].node);
  clock.advance(0.2);
}
const button = ({ actionBtn }: { actionBtn: Panel['actionBtn'] }) => [actionBtn.string, actionBtn.cost?.num];

test('skins: what can be bought, then what is worn, what the player has, and the rest; of each the best first', () => {
  enterGame(veteran);
  const panel = openView(SummonerSkinPanel);
  expect(states(panel)).toEqual([
    '7 canActivate',
    '3 weared',
    '2 actived',
    '5 actived',
    '6 actived',
    '4 actived',
    '1 actived',
    '8 locked',
  ]);
});

test('a skin is bought, presented and worn; each stays in its place', () => {
  enterGame(veteran);
  const panel = openView(SummonerSkinPanel);
  const before = [button(panel as never)];
  press(panel);
  expect(UIMgr.Ins.isOpen('FashionObtainPopup')).toBe(true);
  UIMgr.Ins.close('FashionObtainPopup');
  clock.advance(1);
  before.push(button(panel as never));
  press(panel);
  before.push(button(panel as never));
  press(panel);
  expect([before, said]).toEqual([
    [
      ['激活', 40],
      ['穿戴', undefined],
      ['已穿戴', undefined],
    ],
    ['已经穿戴'],
  ]);
  expect([states(panel).slice(0, 2), SkinModule.Ins.isWorn(1007)]).toEqual([['7 weared', '3 actived'], true]);
});

test('the chosen skin follows the bag too', () => {
  enterGame();
  const panel = openView(SummonerSkinPanel);
  choose(panel, 1005);
  press(panel);
  BagModule.Ins.addItem({ code: SILK, num: 10 });
  expect([said, panel['choices'].chosen!.state]).toEqual([['道具不足'], SkinState.canActivate]);
});

test('what the game has from elsewhere is not for sale, and the first skin brings nothing', () => {
  enterGame();
  const panel = openView(SummonerSkinPanel);
  choose(panel, 1006);
  press(panel);
  tap(panel['totalBtn'].node);
  choose(panel, 1001);
  expect([said, panel['attrBg'].active]).toEqual([['暂时无法激活', '未获得皮肤'], false]);
});

test('it can open with one that is far behind', () => {
  enterGame(veteran);
  expect(openView(SummonerSkinPanel, 1004)['choices'].chosen!.key).toBe(1004);
});

test('a title is put on in place of another one, and taken off', () => {
  enterGame(veteran);
  const panel = openView(TitlePanel);
  const wornOnes = () => TitleModule.Ins.getTitles().flatMap(({ code, pos }) => (pos ? [code % 1000] : []));
  const steps = [wornOnes()];
  choose(panel, 170000005);
  press(panel);
  steps.push(wornOnes());
  expect(button(panel as never)).toEqual(['卸下', undefined]);
  press(panel);
  steps.push(wornOnes());
  expect([steps, said]).toEqual([
    [[9], [5], []],
    ['穿戴成功', '卸下成功'],
  ]);
});

test('a title says how long it lasts and where it comes from; whoever follows the way leaves', () => {
  const player = enterGame();
  player.get(PlayerTitles).add(170000007, now() + 3661);
  TitleModule.Ins.onReset(false);
  const panel = openView(TitlePanel);
  const jump = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const shown = (code: number) => {
    choose(panel, code);
    const { timeCaption, time, wayNode, way, jumpBtn } = panel as never as Record<
      string,
      { string: string; active: boolean; node: { active: boolean } }
    >;
    return [
      timeCaption!.node.active && timeCaption!.string,
      time!.string,
      wayNode!.active && way!.string,
      jumpBtn!.node.active,
    ];
  };
  expect(shown(170000002)).toEqual([false, '尚未拥有', '完成每日任务', true]);
  expect(shown(170000007)).toEqual(['剩余时限:', expect.stringMatching(/^01:0\d:\d\d$/), '节日活动中获得', false]);
  expect(shown(170000001).slice(2)).toEqual([false, false]);
  expect(panel['way'].string).toBe('');
  choose(panel, 170000002);
  tap(panel['jumpBtn'].node);
  clock.advance(1);
  expect([jump.mock.calls, panel.isShown]).toEqual([[[301]], false]);
});

test('what everybody wears brings nothing, whatever its row says', () => {
  enterGame();
  fill(SummonerSkinTable, [1001, '[[501,100]]', '', 1, 2, 1, 1]);
  const panel = openView(SummonerSkinPanel);
  tap(panel['totalBtn'].node);
  expect([panel['attrBg'].active, said]).toEqual([false, ['未获得皮肤']]);
});
