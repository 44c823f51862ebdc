import { SummonerSkinTable } from '../../../src/data/tables/SummonerSkinTable';
import { HeadFrameTable } from '../../../src/player/frame/HeadFrameTable';
import { TitleTable } from '../../../src/player/title/TitleTable';
import { sampleFriend } from '../../../src/social/friend/sampleFriend';
import { filled } from '../../tables/filled';
import type { Player } from '../server/Player';
import { Service } from '../social/servants';
import { PlayerFrames } from './frames';
import { PlayerRole } from './role';
import { SummonerSkins, wearSkin } from './skins';
import { PlayerTitles, wearTitle } from './titles';

/** The strongest neighbour, who has a servant. */
const MASTER = 100_895;

/**
 * What a made-up player wears: the first of a dozen nothing at all, later ones more. The player's friend owns everything
 * that there is and serves somebody.
 */
export function adorn(player: Player, strength: number): void {
  const hasAll = player.roleId === sampleFriend.roleId;
  const codesOf = (rows: Iterable<{ code: number }>) => Array.from(rows, ({ code }) => code);
  const titles = codesOf(filled(TitleTable).store.getValues());
  const frames = codesOf(filled(HeadFrameTable).store.getValues());
  const skins = codesOf([...filled(SummonerSkinTable).store.getValues()].filter(({ shown }) => shown));
  const count = (all: readonly number[]) => (hasAll ? all.length : Math.floor(((strength - 1) * all.length) / 12));

  for (const code of titles.slice(0, count(titles))) player.get(PlayerTitles).add(code);
  for (const code of frames.slice(0, count(frames))) player.get(PlayerFrames).add(code);
  for (const code of skins.slice(0, count(skins))) player.get(SummonerSkins).add(code);
  wearTitle(player, player.get(PlayerTitles).titleItems.at(-1)?.code ?? 0);
  const { skinList } = player.get(SummonerSkins);
  const taste = Math.floor(player.roleId / 12) % skinList.length; // the best of each dozen stand side by side
  wearSkin(player, skinList.at(-1 - taste)!.code);
  player.get(PlayerRole).info.frame = String(player.get(PlayerFrames).frames.at(-1)?.frameId ?? '');
  if (hasAll) Object.assign(player.get(Service), { masterId: MASTER, given: 86_400 });
}
