import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../core/open/toast';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { plainText } from '../../engine/text/markup';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TeamRole, TeamUpType } from './TeamUpEnum';
import { TeamUpMemberPopup } from './TeamUpMemberPopup';
import { TeamUpModule } from './TeamUpModule';

const type = TeamUpType.TeamChallenge;
const told = vi.fn();
let popup: TeamUpMemberPopup;

const names = () => TeamUpModule.Ins.getMyTeam(type)?.entry?.team?.members?.map(({ player }) => player!.name) ?? [];
const row = (place: number) => popup.list.getCellComponent(place - 1)!;

function press(node: Node): void {
  tap(node);
  clock.advance(1);
}

beforeEach(() => {
  told.mockClear();
  vi.spyOn(toast, 'show').mockImplementation(told);
  enterGame();
  TeamUpModule.Ins.requestTeamsOnce();
  TeamUpModule.Ins.createTeam({ teamType: type, name: '道友1', freeJoin: true, isPublic: true });
});

/** Two could join a team of three; the world leaves a place free for somebody who plays. */
function fill(): void {
  clock.advance(10);
  const [, second] = TeamUpModule.Ins.getMyTeam(type)!.entry!.team!.members!;
  const third = {
    player: Object.assign(Object.create(second!.player!), { roleId: 100_950, name: '<b>小满</b>' }),
    key: 0,
  };
  TeamUpModule.Ins.getMyTeam(type)!.entry!.team!.members!.push(third);
  popup = openView(TeamUpMemberPopup, type);
  clock.advance(1);
}

test('a captain sees who is in the team, and expels somebody whose name is no markup', () => {
  fill();
  expect([1, 2, 3].map(i => [row(i).nameLb.string, row(i).changeBtn.node.active, row(i).kickBtn.node.active])).toEqual(
    names().map((name, i) => [name, i !== 1, i > 0]),
  );
  expect(row(2).fightLb.string).toMatch(/^战力：\d/);
  press(popup.g('inviteBtn'));
  press(row(3).kickBtn.node);
  const question = UIMgr.Ins.getView('CommonTipsDialog')!;
  expect([told.mock.calls, question.isShown]).toEqual([[['队伍已满']], true]);
  expect(plainText((question.args as { message: string }).message)).toBe('是否将<b>小满</b>逐出队伍？');
});

test('the third member changes places with the second, the first one with nobody', () => {
  fill();
  const order = vi.spyOn(TeamUpModule.Ins, 'setMemberOrder').mockReturnValue();
  const [first, second, third] = [1, 2, 3].map(i => row(i).data.info.roleId);
  press(row(1).changeBtn.node);
  press(row(3).changeBtn.node);
  expect(order.mock.calls).toEqual([[type, [first, third, second]]]);
});

test('a captain hands the team over to whom they have chosen, and can leave it then', () => {
  clock.advance(10);
  popup = openView(TeamUpMemberPopup, type);
  clock.advance(1);
  press(popup.g('transferBtn'));
  press(popup.g('confirmBtn'));
  expect([told.mock.calls, popup.c('heirName1', GameLabel).string]).toEqual([[['请选择转移玩家']], names()[1]]);
  press(popup.g('heir1'));
  press(popup.g('confirmBtn'));
  expect(TeamUpModule.Ins.getTeamRole(type)).toBe(TeamRole.member);
  press(popup.g('transferBtn'));
  expect(told.mock.lastCall).toEqual(['您不是队长']);
  press(popup.g('leaveBtn'));
  expect([TeamUpModule.Ins.getTeamRole(type), popup.isShown]).toEqual([TeamRole.unTeam, false]);
});

test('who leaves while the captain chooses is no heir any more', () => {
  fill();
  press(popup.g('transferBtn'));
  press(popup.g('heir1'));
  const { entry } = TeamUpModule.Ins.getMyTeam(type)!;
  const [gone] = entry!.team!.members!.splice(1, 1);
  TeamUpModule.Ins.setTeamEntry(entry!);
  expect(popup.c('heirName1', GameLabel).string).not.toBe(gone!.player!.name);
  press(popup.g('confirmBtn'));
  expect(told.mock.calls).toEqual([['请选择转移玩家']]);
});
