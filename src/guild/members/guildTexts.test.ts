import { beforeEach, expect, test, vi } from 'vitest';
import { Membership } from '../../../world/game/guild/Guilds';
import type { Player } from '../../../world/game/server/Player';
import { veteran } from '../../../world/states/veteran';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { hearToasts } from '../../core/open/testing';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { EditBox } from '../../engine/components/EditBox';
import { Label } from '../../engine/components/Label';
import { tap } from '../../engine/headless/touch';
import { ChatModule } from '../../social/chat/ChatModule';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { GuildNoticePopup } from './GuildNoticePopup';
import { GuildRenamePopup } from './GuildRenamePopup';

const { Diamond, Gold } = CurrencyType;

let player: Player;
let told: string[];

beforeEach(() => {
  told = hearToasts();
  player = enterGame(veteran);
});

const look = () => player.get(Membership).guild!.look;
const own = (kind: CurrencyType) => RoleCounterStore.Ins.getCounter(kind);

function write(view: GuildRenamePopup | GuildNoticePopup, text: string): void {
  view.c(view instanceof GuildRenamePopup ? 'nameEdt' : 'noticeEdt', EditBox).string = text;
  tap(view.g('confirmBtn'));
}

test('another name has its price, and is paid once', () => {
  const view = openView(GuildRenamePopup);
  expect([view.c('nameEdt', EditBox).string, view.c('costLb', Label).string]).toEqual([
    expect.stringMatching(/../),
    '200',
  ]);
  const accept: (() => void)[] = [];
  vi.spyOn(ChatModule.Ins, 'checkText').mockImplementation((_, onOk) => void accept.push(onOk));
  const before = own(Diamond);
  for (const name of ['', ' ', '长明宗', '长明宗']) write(view, name);
  for (const onOk of accept) onOk();
  expect([told, look().name, before - own(Diamond), view.isFocus]).toEqual([
    ['请输入门派名称', '空空的!', '修改成功'],
    '长明宗',
    200,
    false,
  ]);
});

test('whoever has closed the window before the text service answers keeps the old name', () => {
  const view = openView(GuildRenamePopup);
  let accept = () => {};
  vi.spyOn(ChatModule.Ins, 'checkText').mockImplementation((_, onOk) => {
    accept = onOk;
  });
  const { name } = look();
  write(view, '长明宗');
  view.close();
  accept();
  expect(look().name).toBe(name);
});

test('who can’t pay the first price sees the second, and needs that', () => {
  RoleCounterStore.Ins.setCounter(Diamond, 199);
  RoleCounterStore.Ins.setCounter(Gold, 49_999);
  const view = openView(GuildRenamePopup);
  write(view, '');
  expect([view.c('costLb', Label).string, told]).toEqual(['50000', ['材料不足']]);
});

test('a notice has at most 40 characters', () => {
  const view = openView(GuildNoticePopup);
  expect(view.c('noticeEdt', EditBox).string).toBe(look().notice);
  for (const notice of ['字'.repeat(41), '', '  ', '字'.repeat(40)]) write(view, notice);
  expect([told, look().notice, view.isFocus]).toEqual([
    ['字数不得超过40个', '请输入门派公告', '空空的!', '修改成功'],
    '字'.repeat(40),
    false,
  ]);
});
