import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../../core/open/toast';
import { HeroClass } from '../../../data/HeroClass';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { HeroModule } from '../../../hero/HeroModule';
import { heroRecord } from '../../../hero/testing';
import { enterGame } from '../../../testing';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { TeamHeroItem } from '../board/TeamHeroItem';
import type { TeamPosItem } from '../board/TeamPosItem';
import { HeroPickPanel } from './HeroPickPanel';
import { LineupHeroPicker } from './LineupHeroPicker';

let view: HeroPickPanel;
let toasts: string[];

beforeEach(() => {
  enterGame();
  toasts = [];
  toast.show = text => void toasts.push(text);
});

/** Lent to the player for this fight: 凌霄, 寒江, 紫霄, and 无相, who is bound to 寒江. */
const lent = [
  heroRecord('ann', { code: 41000401 }),
  heroRecord('bob', { code: 41000304, level: 9, pos: 2 }),
  heroRecord('cid', { code: 41000301, level: 5 }),
  heroRecord('void', { code: 41000801, boundHeroUuid: 'bob', heroClass: HeroClass.Tank }),
];

const list = () => view.c('heroes', ScrollListView<TeamPosItem>);
const rows = () => list().items.map(({ hero, boardPos }) => `${hero.uuid}${boardPos || ''}`);
const pick = (uuid: string) => {
  clock.advance(0.3);
  tap(list().getCellNode(list().items.findIndex(({ hero }) => hero.uuid === uuid))!);
  clock.advance(0.3);
};

test('any heroes can be put into a line-up, and who has opened the panel decides whether it is done', () => {
  const onConfirm = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
  const lineupSource = () => new Map([['bob', 2]]);
  view = openView(HeroPickPanel, { heroes: lent, sortHeroes: true, lineupSource, onConfirm });
  expect(rows()).toEqual(['bob2', 'ann', 'void', 'cid']);
  pick('void');
  pick('cid');
  pick('bob');
  pick('void');
  expect([rows(), toasts]).toEqual([['bob', 'ann', 'void2', 'cid1'], ['与其绑定的灵将已在队伍中']]);
  for (const isOpen of [true, false]) {
    tap(view.g('okBtn'));
    expect(view.isOpen).toBe(isOpen);
  }
  expect(onConfirm.mock.lastCall).toEqual([['cid', 'void', undefined, undefined, undefined]]);
});

test('a line-up that has changed elsewhere is shown anew, as soon as its key is told', () => {
  let pos = 1;
  view = openView(HeroPickPanel, { heroes: lent, lineupSource: () => new Map([['ann', pos]]), lineupKey: 'cave' });
  pos = 4;
  const looks = ['tower', 'cave'].map(key => {
    MainStateMgr.Ins.emit(MainStateEventType.HeroPicked, key);
    return [rows()[0], view.c('board', TeamHeroItem).posOf('ann')];
  });
  expect(looks).toEqual([
    ['ann1', 1],
    ['ann4', 4],
  ]);
});

test('a line-up to look at stays as it is; the list can begin with one class', () => {
  const lineupSource = () => new Map([['ann', 1]]);
  view = openView(HeroPickPanel, { heroes: lent, lineupSource, readOnly: true, startClass: HeroClass.Tank });
  expect(rows()).toEqual(['bob', 'void']);
  pick('bob');
  tap(view.c('board', TeamHeroItem).slots[0]!.node);
  expect([rows(), view.c('board', TeamHeroItem).placedCount, view.g('okBtn').active]).toEqual([
    ['bob', 'void'],
    1,
    false,
  ]);
});

test('the main team can be changed before a fight', () => {
  const onConfirm = vi.fn().mockReturnValue(true);
  view = openView(LineupHeroPicker, { onConfirm });
  const [ling, chan] = [401, 109].map(kind => HeroModule.Ins.heroOfKind(kind)!.uuid);
  pick(chan!);
  expect(HeroModule.Ins.getHero(chan!)!.pos).toBe(5);
  pick(ling!);
  clock.advance(1);
  tap(UIMgr.Ins.getView('HeroSelectView')!.g('removeBtn'));
  clock.advance(1);
  tap(UIMgr.Ins.getView('HeroResetPopup')!.g('keepBtn'));
  clock.advance(1);
  expect([HeroModule.Ins.getHero(ling!)!.pos, rows()[0]]).toEqual([0, ling]);
  tap(view.g('okBtn'));
  expect([onConfirm.mock.lastCall![0][4], view.isOpen]).toEqual([chan, false]);
});
