import { expect, test, vi } from 'vitest';
import { ItemTipPopup } from '../bag/detail/ItemTipPopup';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { IconStyle } from '../data/IconStyle';
import { LackTipType } from '../data/LackTipType';
import { clock } from '../engine/headless/drivers';
import { EntityFactory } from '../net/entity/EntityFactory';
import { IconClickType } from '../net/entity/IconClickType';
import { RewardEntityList } from '../net/entity/RewardEntityList';
import { enterGame } from '../testing';
import { UIMgr } from '../ui/view/UIMgr';
import { GameLabel } from '../ui/widgets/GameLabel';

const { GuildFlagBg, GuildFlagIcon } = EntityType;

test.each([
  ['a cloth', GuildFlagBg, 1, '赤锦旗', 'guild/bg_red', ''],
  ['an emblem', GuildFlagIcon, 101, '祥云', 'guild/icon_cloud', '旗帜'],
])('%s of a guild’s banner is shown as a thing', (_, kind, code, name, icon, category) => {
  enterGame();
  const told = vi.spyOn(toast, 'show').mockReturnValue();
  const rewards = RewardEntityList.parse(JSON.stringify([1, 2].map(() => [kind, code, 1])))!;
  const both = new RewardEntityList();
  both.addList(rewards);
  expect(both.length).toBe(2);

  const piece = rewards.entites.first()!;
  expect([piece.name, piece.hasNum]).toEqual([name, 0]);
  expect(piece.displayConfig(IconStyle.Plus)).toMatchObject({ icon: expect.stringContaining(icon), num: 0 });
  piece.showLack(LackTipType.Panel);
  expect(told.mock.calls).toEqual([[`${name}不足`]]);

  piece.showTip(IconClickType.Panel);
  clock.advance(1);
  const tip = UIMgr.Ins.getView(ItemTipPopup)!;
  expect(['lb_name', 'lb_kind'].map(label => tip.c(label, GameLabel).string)).toEqual([name, category]);
  expect(() => EntityFactory.Ins.createByType(kind, 999)!.name).toThrow('999');
});
