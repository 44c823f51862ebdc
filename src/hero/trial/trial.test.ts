import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { Equipment } from '../../../world/game/equip/equip';
import { Heroes } from '../../../world/game/hero/heroes';
import type { Player } from '../../../world/game/server/Player';
import { openActPage, pageIn } from '../../activity/hall/testing';
import { BagModule } from '../../bag/BagModule';
import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import type { TeamPosItem } from '../../battle/formation/board/TeamPosItem';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { activityDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame, ingotsOf } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { HeroTrialModule } from './HeroTrialModule';
import { TrialInfo } from './HeroTrialMsg';

const PILL = 30000002;
let player: Player;
let said: string[];

beforeEach(() => {
  player = enterGame();
  said = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void said.push(text));
});

const onTop = () => UIMgr.Ins.getTopView(ViewLayerType.Window)!;
const page = () => pageIn('ActGroupView');
function tapOn(name: string, view: { g(name: string): Parameters<typeof tap>[0] } = onTop()): void {
  tap(view.g(name));
  clock.advance(1);
}
const openPage = () => openActPage(EATYE.Act383);

const board = () => onTop().c('board', TeamHeroItem);
const lent = () => onTop().c('heroes', ScrollListView<TeamPosItem>);
function tapHero(index: number): void {
  tap(lent().getCellNode(index)!);
  clock.advance(0.5);
}
function fight(): void {
  tapOn('okBtn');
  expect(UIMgr.Ins.isOpen('ActGroupView')).toBe(false);
  for (let i = 0; i < 200 && !UIMgr.Ins.isShown('BattleResultView'); i++) clock.advance(1);
  UIMgr.Ins.close('BattleResultView');
  clock.advance(2);
}

test('between binding and unbinding a void hero its trial is fought: the price is gone once, and no hero has lost anything', () => {
  const [own, partner] = [801, 109].map(kind => HeroModule.Ins.heroOfKind(kind)!.uuid) as [string, string];
  const standing = () =>
    player.get(Heroes).all.map(({ uuid, level, pos }) => [level, pos, player.get(Equipment).ofHero(uuid).length]);
  const pills = () => [player.get(Bag).count(PILL), BagModule.Ins.itemCount(PILL)];
  const before = { standing: standing(), ingots: ingotsOf(player), pills: pills() };

  HeroProxy.Ins.voidBind({ voidHeroUuid: own, boundHeroUuid: partner });
  openPage();
  tapOn('btn_1', page());
  tapOn('fightBtn');
  for (const index of [1, 2, 3, 4]) tapHero(index);
  expect(board().placedCount).toBe(5);
  fight();
  expect([onTop().name, onTop().c('stages', ScrollListView).items[1]]).toMatchObject([
    'OtherHeroPopup',
    { selected: true },
  ]);
  expect(pills()).toEqual(before.pills.map(num => num + 200));

  HeroProxy.Ins.voidUnbind({ voidHeroUuid: own });
  clock.advance(1);
  expect({ standing: standing(), ingots: ingotsOf(player) + 100 }).toMatchObject({
    standing: before.standing,
    ingots: before.ingots,
  });
  expect(HeroModule.Ins.getHero(own)!.boundHeroUuid).toBe('');
});

test('the void hero leads the team, which is still there at the next visit', () => {
  openPage();
  tapOn('btn_1', page());
  tapOn('fightBtn');
  const [leader, ...others] = lent().items.map(item => (item as TeamPosItem['data']).hero.uuid!);
  const life = () => onTop().c('life', GameLabel).string;
  const alone = life();
  tapHero(0);
  tapHero(2);
  board().placeHero(leader!, 3);
  board().placeHero(others[1]!, 1);
  expect(said.splice(0)).toEqual(['虚空灵将必须出战', '虚空灵将固定站在首位', '虚空灵将固定站在首位']);
  board().placeHero(others[1]!, 4);
  const team = { 1: leader, 4: others[1] };
  expect(board().snapshot().formation).toEqual(team);
  expect(life()).not.toBe(alone);

  fight();
  tapOn('fightBtn');
  expect(board().snapshot().formation).toEqual(team);
});

const passed = (num: number) => Object.fromEntries(Array.from({ length: num }, (_, i) => [80101 + i, 1]));

test.each([
  [3, 5, 3, true],
  [7, 10, 7, true],
  [12, 12, 11, false],
])('with %i stages passed %i are listed', (num, listed, selected, canFight) => {
  const { heroes } = HeroModule.Ins.trialData;
  const info = ProtoCodec.create(TrialInfo, { passedStages: passed(num), teams: { 801: {} } });
  HeroTrialModule.Ins.setTrials({ info, heroes });
  openPage();
  tapOn('btn_1', page());
  const { items } = onTop().c('stages', ScrollListView);
  expect([items.length, items.findIndex(item => (item as { selected: boolean }).selected)]).toEqual([listed, selected]);
  expect(onTop().g('fightBtn').active).toBe(canFight);
  for (let i = selected; i > 0; i--) tapOn('prevBtn');
  expect([onTop().g('fightBtn').active, onTop().c('stages', ScrollListView).getCellNode(0)?.active]).toEqual([
    false,
    true,
  ]);
});

test('markers and dot tell of stages that are left, and new data opens nothing', () => {
  openPage();
  const marks = () => ['marker1', 'marker2'].map(name => page().g(name).active);
  expect([marks(), RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act383))]).toEqual([[true, true], true]);
  const all = [801, 802].flatMap(kind => HeroTrialModule.Ins.stagesOf(kind).map(({ id }) => [id, 1] as const));
  const { heroes } = HeroModule.Ins.trialData;
  HeroTrialModule.Ins.setTrials({
    info: ProtoCodec.create(TrialInfo, { passedStages: Object.fromEntries(all) }),
    heroes,
  });
  clock.advance(1);
  expect([marks(), RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act383))]).toEqual([[false, false], false]);
  expect(onTop().name).toBe('ActGroupView');
  tapOn('previewBtn', page());
  expect(onTop().args).toEqual({ heroList: [41100801, 41100802].map(code => ({ code, type: 2 })) });
});
