import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { RedDotKey } from '../../data/RedDotKey';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { setErrorReporter } from '../../engine/report';
import '../../net/entity/index';
import { fill } from '../../core/tables/testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { openView } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RiskModule } from '../RiskModule';
import { RiskModuleEventType } from '../RiskModuleEventType';
import { fillStages } from '../testing';
import { HangupView } from './HangupView';
import { MainBtnArea } from './MainBtnArea';
import { type MainBtnEntry, MainBtnRegistry } from './MainBtnRegistry';

registerPrefabs(import.meta.glob('./**/*.prefab.ts', { eager: true }));

const FIRST_ID = 9_000_001;
let clicks: string[];

beforeEach(() => {
  fillStages();
  clicks = [];
});

/** The grid has these buttons only, with ids from `FIRST_ID` on. */
function gridOf(...entries: Partial<MainBtnEntry>[]): void {
  const before = MainBtnArea.GRID.splice(0);
  entries.forEach((entry, i) => {
    const name = `button${i}`;
    MainBtnRegistry.btnConfigs[FIRST_ID + i] = {
      name,
      label: name,
      isOpenFunc: () => true,
      clickFunc: () => clicks.push(name),
      ...entry,
    };
    MainBtnArea.GRID.push(FIRST_ID + i);
  });
  onTestFinished(() => {
    MainBtnArea.GRID.splice(0, Number.POSITIVE_INFINITY, ...before);
    for (const i of entries.keys()) delete MainBtnRegistry.btnConfigs[FIRST_ID + i];
  });
}

const places = (view: HangupView) =>
  MainBtnArea.GRID.map(id => {
    const node = view.getButton(id);
    return node?.active ? [node.x, node.y] : null;
  });
const update = (type = RiskModuleEventType.ActDataReady) => {
  RiskModule.Ins.emit(type);
  clock.advance(0.1);
};

test('the grid fills rows of six from the right, and buttons without a countdown stand higher', () => {
  gridOf(...Array.from({ length: 7 }, (_, i) => ({ timeFunc: () => (i === 5 ? 0 : 100) })));
  const view = openView(HangupView);
  expect(places(view)).toEqual([
    [-30, -60],
    [-118, -60],
    [-206, -60],
    [-294, -60],
    [-382, -60],
    [-470, -45],
    [-30, -170],
  ]);
  tap(view.getButton(FIRST_ID + 6)!);
  expect(clicks).toEqual(['button6']);
});

test('folded, only the pinned buttons stay, and a dot tells of the others', () => {
  gridOf({}, { noticeType: RedDotKey.Mail }, {});
  fill(ConfigTable, [`mainBtn${FIRST_ID + 2}`, '[0,"钉住",1]', '', 1]);
  const view = openView(HangupView);
  const all = [
    [-118, -45],
    [-206, -45],
    [-30, -45],
  ];
  const expand = () => tap(view.g('expandBtn'));
  const expandState = () => [view.g('expandBtn').x, view.g('dot').active];
  expect([places(view), expandState()]).toEqual([all, [-320, false]]);

  RedDotMgr.Ins.registerDotCheck(RedDotKey.Mail, () => true);
  RedDotMgr.Ins.refreshDot(RedDotKey.Mail);
  expand();
  expect([places(view), expandState()]).toEqual([
    [null, null, [-30, -45]],
    [-144, true],
  ]);
  update(RiskModuleEventType.StageInfoSet);
  expect(places(view)).toEqual([null, null, [-30, -45]]);
  update();
  expect(places(view)).toEqual(all);
  expand();
  view.refresh();
  expect(places(view)).toEqual(all);
});

test('a countdown goes on behind the fold, and at its end the button may go', () => {
  const endsAt = clock.now() / 1000 + 10;
  const timeFunc = () => endsAt - clock.now() / 1000;
  gridOf({ timeFunc, isOpenFunc: () => timeFunc() > 0 }, { timeFunc });
  const view = openView(HangupView);
  const [first, second] = [FIRST_ID, FIRST_ID + 1].map(id => view.getButton(id)!);
  const time = () => first!.getComponentsInChildren(GameLabel).find(({ node }) => node.name === 'timeText')!.string;
  tap(view.g('expandBtn'));
  clock.advance(4);
  tap(view.g('expandBtn'));
  expect([time(), second!.height]).toEqual(['4秒', 130]);
  clock.advance(7);
  expect([view.getButton(FIRST_ID), view.getButton(FIRST_ID + 1)]).toEqual([undefined, second]);
  expect([second!.height, places(view)]).toEqual([100, [null, [-30, -45]]]);
});

test('the tables take a countdown away for good', () => {
  gridOf({ timeFunc: () => 100 });
  fill(ConfigTable, [`mainBtn${FIRST_ID}`, '[0,0,0,0]', '', 1]);
  const view = openView(HangupView);
  ConfigTable.parse('');
  update();
  expect(view.getButton(FIRST_ID)!.height).toBe(100);
});

test('a button that fails is left out, and the others stay', () => {
  const errors: unknown[] = [];
  setErrorReporter(error => errors.push(error));
  gridOf({ isOpenFunc: () => JSON.parse('{').x }, {});
  MainBtnArea.GRID.push(FIRST_ID + 2);
  expect(places(openView(HangupView))).toEqual([null, [-30, -45], null]);
  expect(errors).not.toEqual([]);
});

test('two buttons with one red dot: when the first goes, the second gets it', () => {
  let isOpen = true;
  gridOf(
    { noticeType: RedDotKey.CommunityWelfare, isOpenFunc: () => isOpen },
    { noticeType: RedDotKey.CommunityWelfare },
  );
  openView(HangupView);
  RedDotMgr.Ins.registerDotCheck(RedDotKey.CommunityWelfare, () => true);
  RedDotMgr.Ins.refreshDot(RedDotKey.CommunityWelfare);
  const dotted = () => {
    const { parent } = RedDotMgr.Ins.getDotNode(RedDotKey.CommunityWelfare).img!.root;
    return parent!.parent!.name;
  };
  expect(dotted()).toBe('button0');
  isOpen = false;
  update();
  expect(dotted()).toBe('button1');
});
