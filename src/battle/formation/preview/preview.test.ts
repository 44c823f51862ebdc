/*
 * Tests the two windows that are shown before a fight, on the data that enterGame provides. The
 * helpers turn a window into short texts and lists of visible parts, so one comparison covers a
 * whole board or layout. Opening a window again gives the same object with new arguments, which is
 * why one view serves several openings. Some tests change heroes or teams through the proxies
 * while the window is open, to see that it follows.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { infoOf } from '../../../../world/game/briefs';
import { FeatureId } from '../../../data/FeatureId';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroProxy } from '../../../hero/HeroProxy';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { PlayerInfo } from '../../../player/RoleMsg';
import { enterGame } from '../../../testing';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import type { NodeOwner } from '../../../ui/view/NodeOwner';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { TeamHeroItem } from '../board/TeamHeroItem';
import { FormationProxy } from '../teams/FormationProxy';
import { LineupPreviewPopup } from './LineupPreviewPopup';
import { StageInfoPopup } from './StageInfoPopup';

/**
 * One text for the whole board, with name and level per slot and commas between. Empty slots stay
 * as empty texts, so a monster's place can be read from the commas before it: three commas mean
 * position 4.
 */
const teamOn = (view: NodeOwner, name: string) =>
  view
    .c(name, TeamHeroItem)
    .slots.map(slot => (slot.hasHero ? slot.nameLabel.string + slot.levelLabel.string : ''))
    .join();
const text = (view: NodeOwner, name: string) => view.c(name, Label).string;
/**
 * A part counts only if its parents are active too, so one inside a hidden block is left out even
 * if it is switched on itself.
 */
const shown = (view: NodeOwner, ...names: string[]) => names.filter(name => view.g(name).activeInHierarchy);
const parts = ['top', 'powerRow', 'rewardBox', 'fightBtn', 'teamBtn', 'extraBtn'];

beforeEach(() => void enterGame());

test('a stage shows who waits there, and nothing that its opener left out', () => {
  const rewardItems = [{ kind: 3, code: 30000001, num: 5 }];
  // The first number of a list names the unit, so the 7 has no effect. The empty list, the
  // undefined and the unknown unit 1 leave positions 2, 3 and 5 free, and 902010 keeps position 4.
  const monsters = [[901005, 7], [], undefined, [902010], [1]];
  const view = openView(StageInfoPopup, { monsters, power: 123456, rewardItems, onChallenge: () => true });
  // 123456 is 12.3456 times ten thousand, and the text is cut after two decimals, not rounded up
  // to 12.35.
  expect([teamOn(view, 'enemies'), text(view, 'title'), text(view, 'power')]).toEqual([
    '毒沼妖Lv.5,,,血影魔Lv.10,',
    '关卡信息',
    '12.34万',
  ]);
  expect(shown(view, ...parts)).toEqual(['top', 'powerRow', 'rewardBox', 'fightBtn']);
  const heroes = HeroModule.Ins.placedHeroes().slice(0, 1);
  const args = { heroes, hidePower: true, valueTitle: '挑战信息', showTeamBtn: true, costInfo: { btnTxt: '再战' } };
  openView(StageInfoPopup, { ...args, onChallenge: () => true });
  expect([
    teamOn(view, 'enemies'),
    text(view, 'title'),
    view.g('fightBtn').getChild('label')!.getComponent(Label)!.string,
  ]).toEqual(['凌霄Lv.20,,,,', '挑战信息', '再战']);
  expect(shown(view, ...parts)).toEqual(['top', 'fightBtn', 'teamBtn']);
  // Team and extra button are both asked for, but they lie in the hidden lower block.
  openView(StageInfoPopup, { ...args, hideTop: true, hideBottom: true, showExtraBtn: true });
  expect(shown(view, ...parts)).toEqual([]);
});

test('who leaves a stage without a fight is told apart from who fights', () => {
  const onCloseCb = vi.fn();
  // The first challenge is refused and the later ones are accepted. The count of onCloseCb runs on
  // across the visits, so the 1 at the end comes from the close button alone. That visit also
  // depends on isFought being reset at opening, since the accepted fight before it left it true.
  const onChallenge = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
  const visit = (...buttons: string[]) => {
    const view = openView(StageInfoPopup, { onChallenge, onCloseCb });
    for (const button of buttons) tap(view.g(button));
    clock.advance(1);
    return [view.isOpen, onCloseCb.mock.calls.length];
  };
  expect([visit('fightBtn'), visit('fightBtn'), visit('closeBtn')]).toEqual([
    [true, 0],
    [false, 0],
    [false, 1],
  ]);
});

test("the way to a function's teams tells which of them fights", () => {
  const view = openView(StageInfoPopup, { showTeamBtn: true, teamModuleId: FeatureId.CanTeam1 });
  const badge = () => shown(view, 'teamBtnBadge').map(() => text(view, 'teamBtnTeam'));
  const looks = [badge()];
  const team = { funcId: FeatureId.CanTeam1, teamId: 3 };
  FormationProxy.Ins.putHero({ ...team, heroUuid: HeroModule.Ins.heroes[0]!.uuid, pos: 1 });
  FormationProxy.Ins.useTeam(team);
  // Read again without reopening, so the badge has to follow the change by itself.
  looks.push(badge());
  expect(looks).toEqual([[], ['3队']]);
  tap(view.g('teamBtn'));
  clock.advance(1);
  expect(UIMgr.Ins.getView('TeamEditView')?.args).toMatchObject({ funcId: FeatureId.CanTeam1 });
});

test('before a fight both sides are seen, and the own one as it is now', () => {
  const rewards = [['3', '30000001', '5']];
  // The unknown unit 9 keeps position 3 empty, and the sixth entry has no slot on a board of five.
  const creeps = [[901005, 1], [902010], [9], [903010], [904010], [901001]];
  const view = openView(LineupPreviewPopup, { enemy: { creeps, power: 7 }, rewards, target: 0 });
  expect([teamOn(view, 'enemyTeam'), text(view, 'enemyPower')]).toEqual([
    '毒沼妖Lv.5,血影魔Lv.10,,山魈Lv.10,怨鬼Lv.10',
    '7',
  ]);
  const [reward] = view.c('rewards', ScrollListView<ItemIcon>).items;
  expect([reward, shown(view, 'targetBox', 'desc')]).toEqual([{ kind: 3, code: 30000001, num: 5 }, []]);
  const { uuid } = HeroModule.Ins.heroOfKind(109)!;
  // No new opening follows: the own side must change through HeroesChanged.
  HeroProxy.Ins.putOn({ uuid });
  expect(teamOn(view, 'ownTeam')).toBe('凌霄Lv.20,寒江Lv.18,白芷Lv.16,紫霄Lv.15,青蝉Lv.5');

  // The trip through bytes yields a message like one that was received, and a separate object that
  // can be altered freely. With one code set to 0, four heroes are left.
  const info = ProtoCodec.decode(PlayerInfo, ProtoCodec.encode(infoOf(100_884), PlayerInfo).finish());
  info.heroes![1]!.code = 0;
  openView(LineupPreviewPopup, { enemy: { info }, target: 88, rewardFlag: false, rewards });
  expect([teamOn(view, 'enemyTeam').split(',').filter(Boolean).length, text(view, 'target')]).toEqual([4, '88']);
  expect(view.c('rewards', ScrollListView<ItemIcon>).items[0]!.num).toBe(0);
});
