/*
 * Opens the popup in the headless engine, taps its buttons and reads the labels and windows that
 * follow. Each test enters the game anew, and toasts are collected in `said` instead of being
 * shown. Time moves only by `clock.advance`, so a tap is followed by some seconds of it before
 * anything is read.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { playerOf } from '../../../world/game/neighbours';
import { AgentMgr } from '../../boot/login/AgentMgr';
import { toast } from '../../core/open/toast';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { GuildModule } from '../../guild/GuildModule';
import { GuildInfo, GuildMember } from '../../guild/GuildMsg';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { platformPort } from '../../platform/platformPort';
import { FriendModule } from '../../social/friend/FriendModule';
import { sampleFriend } from '../../social/friend/sampleFriend';
import { enterGame } from '../../testing';
import { CommonTipsDialog } from '../../ui/common/dialog/CommonTipsDialog';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeadIconComponent } from '../head/HeadIconComponent';
import { RoleModule } from '../RoleModule';
import { PlayerInfo } from '../RoleMsg';
import { PlayerInfoPopup } from './PlayerInfoPopup';

const { roleId } = sampleFriend;
/** The weakest of those whom one meets, without any finery. */
const PLAIN = 100_884;

let said: string[];
beforeEach(() => {
  enterGame();
  // A new list for each test; the spy below looks up the variable at each call, so it writes to
  // the current one.
  said = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void said.push(String(text)));
});

const read = (view: PlayerInfoPopup, ...names: string[]) => names.map(name => view.c(name, GameLabel).string);
const facts = ['lb_name', 'lb_server', 'lb_guild', 'lb_stage'];
/**
 * Half a second passes after the tap, so that requests and redrawing are done when the test reads
 * on.
 */
const press = (view: PlayerInfoPopup, button: string) => {
  tap(view.g(button));
  clock.advance(0.5);
};

test('it shows who somebody is, and whom they serve', () => {
  const view = openView(PlayerInfoPopup, { roleId });
  // A function, because the same `view` is read again later: the popup is one window that goes on
  // to other players.
  const shown = () => [...read(view, ...facts), view.g('titleBadge').active, view.g('master').active];
  expect(shown()).toEqual(['道友888', '青云', '听雪阁', '36关', true, true]);
  expect(read(view, 'lb_yield')).toEqual(['86400']);
  // The master's head leads on, in the same window.
  tap(view.c('masterHead', HeadIconComponent).node);
  clock.advance(1);
  // This is the master's id, so the tap has moved the popup from the servant to the master.
  expect(read(view, 'lb_id')).toEqual(['100895']);
  openView(PlayerInfoPopup, { roleId: PLAIN });
  // The name is cut off by `slice(1)`. The two false values stand for the badge and the master
  // part, so nothing of the former players is left.
  expect(shown().slice(1)).toEqual(['青云', '万剑山庄', '4关', false, false]);
});

test('a robot lives where the player does, and may be in the same guild', () => {
  // The server gets a name found nowhere else, which proves that the robot's server is taken from
  // here and not from the "?" in its record.
  platformPort.agent = () => ({ ...AgentMgr.Ins, currentServer: { s_id: 1, s_name: '蓬莱岛', area: 1 } }) as never;
  const robot = { base: { roleId: 77, name: '木人', serverName: '?', title: 5, guild: { name: '无名' } } };
  // Gives the record straight to the module and opens the popup again, so that the guild is worked
  // out anew with what is known by then.
  const guildOf = () => {
    RoleModule.Ins.playerInfo(ProtoCodec.create(PlayerInfo, robot), [0]);
    return read(openView(PlayerInfoPopup, { roleId: 77 }), 'lb_server', 'lb_guild');
  };
  // Read while the robot is not yet in the member list, so the guild of its own record still
  // counts.
  const before = guildOf();
  // Both calls are needed: the list makes the robot a member, and the info gives the name of the
  // guild.
  GuildModule.Ins.setGuildInfo(ProtoCodec.create(GuildInfo, { guild: { name: '蓬莱' } }));
  GuildModule.Ins.setMemberList([ProtoCodec.create(GuildMember, { player: { roleId: 77 } })]);
  expect([before, guildOf()]).toEqual([
    ['蓬莱岛', '无名'],
    ['蓬莱岛', '蓬莱'],
  ]);
});

test('friends are made at once, and parted from only after a question', () => {
  const name = '<b>阿青</b>';
  const view = openView(PlayerInfoPopup, { roleId: PLAIN });
  const isFriend = () => FriendModule.Ins.getFriend(PLAIN) !== undefined;
  press(view, 'btn_friend');
  expect([isFriend(), view['btn_friend'].string]).toEqual([true, '删好友']);
  // Changes the record that the popup holds, since the question takes the name from there. The
  // brackets reach a private field.
  view['player']!.base!.name = name;
  const answer = (button: string) => {
    press(view, 'btn_friend');
    const dialog = UIMgr.Ins.getView(CommonTipsDialog)!;
    // Read before the tap, as the answer closes the dialog.
    const question = dialog['message'].string;
    tap(dialog.g(button));
    clock.advance(1);
    return question;
  };
  // The tags come out escaped, and after a cancel the friend is still there.
  expect(answer('cancelBtn')).toBe('确定删除好友&lt;b&gt;阿青&lt;/b&gt;?');
  expect(isFriend()).toBe(true);
  answer('confirmBtn');
  expect([isFriend(), UIMgr.Ins.isShown('PlayerInfoPopup')]).toEqual([false, false]);
});

test('from whom the player wants no mails, they can write none', () => {
  const view = openView(PlayerInfoPopup, { roleId });
  const caption = () => view['btn_black'].string;
  // Captions are collected on the way, as one button goes from blocking to unblocking and back.
  const captions = [caption()];
  press(view, 'btn_black');
  captions.push(caption());
  press(view, 'btn_mail');
  // Both halves matter: the toast has been shown, and the mail window has not been opened.
  expect([said, UIMgr.Ins.isShown('MailWriteView')]).toEqual([['对方在您的黑名单中'], false]);
  press(view, 'btn_black');
  press(view, 'btn_mail');
  expect([[...captions, caption()], UIMgr.Ins.isShown('MailWriteView')]).toEqual([['拉黑', '解除', '拉黑'], true]);
});

test.each([
  [{ arrestBlocked: true, blockArrestTips: '比武时不可抓捕' }, '比武时不可抓捕'],
  [{ arrestBlocked: true, blockArrestTips: '' }, '无法收灵仆'],
  [{}, '对方尚未开启灵仆'],
])('who cannot be caught is left in peace: %j', (args, refusal) => {
  // At this stage the friend is too low to be caught. The first two cases thus have two reasons
  // for a refusal and show that the opener's comes first; the third has only the stage.
  playerOf(roleId).get(Adventure).goTo(2);
  const view = openView(PlayerInfoPopup, { roleId, ...args });
  press(view, 'btn_catch');
  expect([said, view.isShown]).toEqual([[refusal], true]);
});

test('a hero of the team is looked at; the player may spar with all of them', () => {
  const view = openView(PlayerInfoPopup, { roleId });
  tap(view.g('slot2'));
  clock.advance(1);
  expect(UIMgr.Ins.isShown('HeroInfoPopup')).toBe(true);
  // The hero window is closed again before the test goes on with the popup's own button.
  UIMgr.Ins.close('HeroInfoPopup');
  clock.advance(1);
  press(view, 'btn_spar');
  clock.advance(1);
  expect([view.isShown, UIMgr.Ins.isShown('SparBattleView')]).toEqual([false, true]);
});
