import { port } from '../../../engine/port';
import type { PlayerBrief } from '../../../net/records/PlayerBrief';
import type { RankAnswer } from './RankBoardEntry';

/** What rankings need of the features. Each fills its share. */
export const rankPort = port({
  /** Answers at once from what is known and no older than `maxAge` seconds. Without a connection nothing comes. */
  request: (
    _rankType: number,
    _subType: number,
    _maxAge: number | undefined,
    _onAnswer: (answer?: RankAnswer) => void,
  ): void => {},
  player: (): PlayerBrief | undefined => undefined,
  /** Behind a player's name may stand from which server it comes; guilds always tell. */
  showsServers: (): boolean => true,

  /** Until the guilds know it, the server's answer alone counts. */
  isInGuild: (): boolean => true,
  /** Of a flag, by the name of its ground or sign. */
  guildPicture: (_name: string): string => '',
  /** How many members a guild of that level takes. */
  guildSize: (_level: number): number | undefined => undefined,
});
