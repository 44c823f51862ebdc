import { GameMgr } from '../../boot/session/GameMgr';
import { readJson } from '../../core/base/readJson';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import { HeroModule } from '../../hero/HeroModule';
import { QualifyingProxy } from '../../season/war/QualifyingProxy';
import { ask } from '../ask';
import { GmModule } from '../GmModule';
import { GmProxy } from '../GmProxy';
import { type Command, type Commands, toNumber } from './Command';

/** Casts that a star of a hero's soul takes. */
const CASTS = 6;

const askSeasonWar = () => QualifyingProxy.Ins.sendGetInfo();

/** The server needs no more than the word. */
const plain =
  (word: string): Command =>
  () =>
    ask(word);

/** The server goes on from another time, and the game with it. */
function setTime(cmd: string, fields?: object): void {
  ask(cmd, fields, ({ resultJson }) => {
    if (!resultJson || resultJson === 'fail') {
      toast.show('时间格式不对');
      return;
    }
    GameMgr.Ins.setServerTime(Number.parseInt(resultJson, 10) || 0);
    GameMgr.Ins.ping(); // the server tells of a new day only to those who know the time
  });
}

/** What only the server can do, but with particulars that are found here. */
export const serverCommands: Commands = {
  /** To the hero in that place: [[attribute, value], …]. */
  addAttr([place, pairs]) {
    const pos = toNumber(place);
    const attributes = readJson<[number, number][]>(pairs || '[]', 'Attributes');
    if (!attributes) toast.show('属性格式不对');
    else if (pos) GmProxy.Ins.sendAddAttr({ pos, attributes: Object.fromEntries(attributes) });
  },
  customTransformHero([place, star]) {
    const uuid = HeroModule.Ins.posArray[(toNumber(place) || 1) - 1];
    if (uuid) ask('customTransformHero', { uuid, level: CASTS * (toNumber(star) || 1) });
    else toast.show('该位置没有灵将');
  },
  guildFortressSetGuildNum([count, kind]) {
    const num = toNumber(count) || 1;
    if (num < 0) toast.show('门派数不能小于0');
    else ask('guildFortressSetGuildNum', { isMonth: kind !== '0', num });
  },
  /** Of a member of `FeatureId`: how often the player has used it, and may. An empty box leaves its number as it is. */
  setFeatureCount([feature = '', num = '', value = '']) {
    const id: unknown = FeatureId[feature as keyof typeof FeatureId];
    if (typeof id !== 'number') toast.show('找不到该功能');
    else if (toNumber(num) || toNumber(value)) {
      ask('setFeatureCount', { id, ...(num && { num: toNumber(num) }), ...(value && { value: toNumber(value) }) });
    }
  },

  setQualifyingLevel: ([level]) => ask('setQualifyingLevel', { level: toNumber(level) || 1 }, askSeasonWar),
  addQualifyingChallengeTimes([count]) {
    ask('addQualifyingChallengeTimes', { num: toNumber(count) || 1 }, askSeasonWar);
  },

  /** A day later, or from the time in the box. */
  serverCrossDay: ([time]) => setTime('serverCrossDay', time ? { time } : undefined),
  /** So many seconds later, for who doesn't want to wait for the next phase of the guild war. */
  modifyOffsetTime: ([seconds]) => setTime('modifyOffsetTime', { num: toNumber(seconds) }),

  enrollGuildPlayer: plain('enrollGuildPlayer'),
  forceEnrollGuild: plain('forceEnrollGuild'),
  resetMine: plain('resetMine'),
  showQualifyingEntrance: () => GmProxy.Ins.sendCommand(116),
  fishingNextFishCode: ([code = '']) =>
    GmModule.Ins.send('test', 'command', { cmd: 'fishingNextFishCode', extra: code }),
  addColorAllFish: () => GmModule.Ins.send('test', 'command', { cmd: 'addColorAllFish' }),
};
