/*
 * Puts a made-up record of the sample friend into `RoleModule` and returns the role id with which
 * a view can be opened on it.
 */
import { HeroModule } from '../../hero/HeroModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { sampleFriend } from '../../social/friend/sampleFriend';
import { RoleModule } from '../RoleModule';
import { PlayerInfo } from '../RoleMsg';

/** For the preview: the player's friend, of whom everything is known that a card shows. */
export function samplePlayerInfo(base: Sent<typeof PlayerBrief> = {}): { roleId: number } {
  // Has to come first, as `placedHeroes` below takes the team from the hero module.
  sampleHeroes();
  const usual = {
    ...sampleFriend,
    level: 49,
    power: 589_900,
    avatar: 'hero/head_1009',
    frame: '180000003',
    serverName: '青云',
    guild: { name: '听雪阁' },
    title: 170000010,
    stage: 49,
  };
  // What the caller gives wins over the usual values: `{ stage: 3 }` replaces the 49 and leaves
  // the rest.
  const player = { base: { ...usual, ...base }, heroes: HeroModule.Ins.placedHeroes() };
  RoleModule.Ins.playerInfo(ProtoCodec.create(PlayerInfo, player), [0]);
  return { roleId: sampleFriend.roleId };
}
