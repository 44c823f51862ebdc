/*
 * Picks and renders a sound by the words in an asset's name. Music words lead to a loop with a
 * mood from `musicRules`, and other names get an effect from `effectRules`. Names without a match
 * fall back to `calm` or `click`.
 */
import type { AssetName } from '../assetName';
import { placeOf } from '../chance';
import { type EffectName, effects } from './effects';
import { type MusicMood, music } from './music';

const musicRules: readonly [words: string, mood: MusicMood][] = [
  ['battle zhandou war boss fight arena', 'battle'],
  ['dungeon cave night dark tomb shibai', 'dark'],
  ['festival huodong game shop activity', 'bright'],
];

/**
 * The first row with a matching word wins, so the order decides: `close` and `btn` together give
 * `close`.
 */
const effectRules: readonly [words: string, effect: EffectName][] = [
  ['close guanbi back', 'close'],
  ['coin gold jinbi money', 'coin'],
  ['levelup upgrade shengji level up tupo', 'levelUp'],
  ['win victory shengli success', 'win'],
  ['lose fail defeat shibai', 'lose'],
  ['reward huode get box baoxiang gift draw chouka', 'reward'],
  ['error warning cuowu', 'error'],
  ['message mail notice tip chat', 'message'],
  ['death die siwang', 'death'],
  ['sword slash zhan dao', 'slash'],
  ['hit shouji attack gongji beiji punch', 'hit'],
  ['fire huo boom bao explosion', 'fire'],
  ['magic skill jineng buff heal', 'magic'],
  ['walk run step paobu', 'walk'],
  ['dice touzi', 'dice'],
  ['open popup window', 'open'],
  ['click button btn press tap', 'click'],
  ['hero voice yuyin', 'message'],
];

const knows =
  (words: readonly string[]) =>
  ([list]: readonly [string, unknown]) =>
    list.split(' ').some(word => words.includes(word));

export function soundOf(name: AssetName): Buffer {
  const { own, all, path } = name;
  if (['music', 'bgm', 'yinyue'].some(word => all.includes(word)))
    return music(musicRules.find(knows(own))?.[1] ?? 'calm', path).toWav(0.5);
  // The name's own words go through the whole table before the wider list gets a chance.
  const effect = (effectRules.find(knows(own)) ?? effectRules.find(knows(all)))?.[1] ?? 'click';
  // Lower case, so that `levelUp` can match the word `levelup`.
  return effects[effect](own.includes(effect.toLowerCase()) ? 0 : placeOf(path) % 5).toWav();
}
