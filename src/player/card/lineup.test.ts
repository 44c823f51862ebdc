/*
 * Checks the short lines that tell of a player, and the lineup card on its own, without a popup
 * around it. The card is made from its prefab, hung under the engine's root so that it can be
 * tapped, and then shown three times from different sources, each replacing the one before.
 */
import { beforeEach, expect, test } from 'vitest';
import { Heroes } from '../../../world/game/hero/heroes';
import type { Player } from '../../../world/game/server/Player';
import { TimeMgr } from '../../core/time/TimeMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import { HeroModule } from '../../hero/HeroModule';
import { sampleFriend } from '../../social/friend/sampleFriend';
import { enterGame } from '../../testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { RoleModule } from '../RoleModule';
import { LineupCard } from './LineupCard';
import { lineupCard } from './lineupCardPrefab';
import { lastSeen, powerLine, stageLine } from './playerLines';

let player: Player;
beforeEach(() => {
  player = enterGame();
});

const DAY = 86400;

// Thirty days and an hour come to 30 whole days, which is not yet more than a month; 31 days are,
// and get the ending 以上.
test.each([
  [0, '在线'],
  [-60, '在线'], // the server's clock runs ahead
  [35 * 60, '35分钟'],
  [30 * DAY + 3600, '30天1时'],
  [31 * DAY, '1个月以上'],
])('who was last here %i seconds ago: %s', (ago, shown) => {
  // `ago &&` keeps 0 as it is, which stands for being online. With -60 the moment lies in the
  // future, and the negative span is cut to 0.
  const offlineDt = ago && TimeMgr.Ins.serverTime() - ago;
  expect(lastSeen({ roleId: 7, offlineDt })).toBe(shown);
  // The player is online to themselves, whatever the time says.
  expect(lastSeen({ roleId: player.roleId, offlineDt })).toBe('在线');
});

test('a card shows who stands where, and each hero with all about it', () => {
  const card = new LineupCard();
  card.init(instantiate(new Prefab(lineupCard('card'))));
  engine.root.addChild(card.root!);
  const taken = () => [1, 2, 3, 4, 5].filter(pos => card.g(`cardHero${pos}`).active);
  // The first call asks; the second reads the record that has arrived through it.
  RoleModule.Ins.queryPlayer(sampleFriend.roleId);
  const { heroes = [], base } = RoleModule.Ins.queryPlayer(sampleFriend.roleId)!;
  // Keeps the heroes on odd places, so 2 and 4 are empty.
  card.show({ base, heroes: heroes.filter(({ pos }) => pos % 2) });
  expect([taken(), card.lb_power.string]).toEqual([[1, 3, 5], powerLine(base, '战力：')]);

  const opened = (pos: number) => {
    tap(card.g(`cardPlace${pos}`));
    clock.advance(1);
    return ['HeroInfoPopup', 'HeroDetailView'].filter(view => UIMgr.Ins.isShown(view));
  };
  expect([opened(2), opened(3)]).toEqual([[], ['HeroInfoPopup']]);
  UIMgr.Ins.close('HeroInfoPopup', true);
  const own = HeroModule.Ins.getHero(player.get(Heroes).team[0]!);
  // `heroAt` supplies an own hero for place 4 alone, and a tap there leads to the detail view
  // instead of the popup for other players' heroes.
  card.show({ base: RoleModule.Ins.info }, { heroAt: pos => (pos === 4 ? own : undefined) });
  expect([taken(), opened(4)]).toEqual([[4], ['HeroDetailView']]);
  card.show();
  expect([taken(), card.lb_level.string, stageLine()]).toEqual([[], 'LV.0', '关卡:0']);
});
