/*
 * Decides from an asset's name which rig it gets. `rigOf` tries battle effects first, then the
 * table of words, and falls back to a burst of light. The small makers above the table take a
 * ready rig and add the animation names that certain assets are played by, copying the rig and its
 * motions instead of changing them. The order of the table matters, since the first match wins.
 */
import type { AssetName } from '../assetName';
import { placeOf } from '../chance';
import { animalLook } from '../characters/animals';
import { characterSeed, lookOf } from '../characters/look';
import { monsterLookOf } from '../characters/monsterArt';
import { yokaiOf } from '../characters/yokaiArt';
import type { ToneName } from '../pictures/palette';
import { toneOf } from '../pictures/palette';
import { sayingOf } from '../pictures/sayings';
import { bannerRig } from './banner';
import { battleEffectRig, isBattleEffect } from './battleEffects';
import { chestRig } from './chest';
import { diceRig } from './dice';
import { circleRig, type EffectKind, effectRig } from './effect';
import { burst, faintGlow, flicker } from './effectMotions';
import { fisherRig } from './fisher';
import { furnaceRig } from './furnace';
import { gateRig } from './gate';
import { heroRig } from './hero';
import { honourRig } from './honour';
import { monsterRig } from './monster';
import { resultRig } from './result';
import type { Rig } from './rig';
import { tierEmblemRig } from './tierEmblem';
import { wishTreeRig } from './wishTree';
import { flotsamRig, yokaiRig } from './yokai';

/**
 * The order and the length decide the colour of an effect whose name has no tone, so a change here
 * recolours existing ones.
 */
const effectTones: readonly ToneName[] = ['gold', 'blue', 'orange', 'purple', 'green', 'red', 'cyan', 'pink'];
const battleEffects: readonly EffectKind[] = ['slash', 'burst', 'pillar'];

/**
 * A tone in the asset's own name wins. Otherwise the path picks one: a place of 11 gives 11 % 8 =
 * 3, which is purple. The remainder keeps the index inside the list.
 */
const effect = (name: AssetName, kind: EffectKind): Rig =>
  effectRig(kind, toneOf(name.own) ?? effectTones[placeOf(name.path) % effectTones.length]!);

/** It stands open and shines. */
function openChest(): Rig {
  // `daiji` plays what `loop` plays. The spread comes first, so this entry replaces a `daiji` the
  // chest may already have; the same holds in the makers below.
  const rig = chestRig('brown');
  return { ...rig, motions: { ...rig.motions, daiji: rig.motions['loop']! } };
}

/** Light that stays, whichever of several things it marks. */
function halo(name: AssetName): Rig {
  // `idle1` gets the motion of `idle2`, so both names show the same light.
  const rig = effect(name, 'shine');
  return { ...rig, motions: { ...rig.motions, idle1: rig.motions['idle2']! } };
}

/** On the thing itself, or before a figure. */
function faintLight(name: AssetName): Rig {
  // Only these two names become faint; the other animations keep what the shine gives them.
  const rig = effect(name, 'shine');
  return { ...rig, motions: { ...rig.motions, idle: faintGlow, daiji: faintGlow } };
}

/** The wind over a festival's bridge, and the light on it. */
function magpieBridge(name: AssetName): Rig {
  // The two added names stand beside the usual ones of the shine, so the asset can be played by
  // either.
  const rig = effect(name, 'shine');
  return { ...rig, motions: { ...rig.motions, ui_feng: flicker, ui_qqtz: faintGlow } };
}

function lamp(name: AssetName): Rig {
  // Takes the same shine as the faint light, but `idle` flickers instead of glowing evenly.
  const rig = effect(name, 'shine');
  return { ...rig, motions: { ...rig.motions, idle: flicker } };
}

/** Its animation is called like its file. */
function giftShow(name: AssetName): Rig {
  const rig = effect(name, 'pillar');
  // The part of the path after the last slash becomes a further name for `start`: a path ending in
  // `/gift_5` gets an animation `gift_5`. Without a slash the search gives -1, and adding 1 takes
  // the whole path.
  return {
    ...rig,
    motions: { ...rig.motions, [name.path.slice(name.path.lastIndexOf('/') + 1)]: rig.motions['start']! },
  };
}

/** The folder or file that tells what kind of thing moves; the first rule that knows one of the words decides. */
// biome-ignore format: a table
const rules: readonly [words: string, make: (name: AssetName) => Rig][] = [
  ['fisher', fisherRig],
  ['flotsam', flotsamRig],
  ['yokai', name => yokaiRig(yokaiOf(name.own))],
  ['circle', name => circleRig(toneOf(name.own) ?? 'purple')],
  ['furnace', furnaceRig],
  ['dice', diceRig],
  ['wish', wishTreeRig],
  ['gate famen', gateRig],
  ['banner', name => bannerRig(name.path.slice(name.path.lastIndexOf('/') + 1), name.own)],
  ['honour', honourRig],
  ['halo', halo],
  ['tier', tierEmblemRig],
  ['rune prize', faintLight],
  ['lamp', lamp],
  ['gift', giftShow],
  ['magpie', magpieBridge],
  ['goal', name => ({ ...effect(name, 'burst'), motions: { jingzhi: { tracks: { 'glow.x': [[0, 0], [1, 0]] } }, zuo: burst, zhong: burst, you: burst } })],
  ['loading jiazai', name => heroRig(lookOf(characterSeed(name)))],
  ['hoard', openChest],
  ['chest box baoxiang xiangzi lihe', name => chestRig(toneOf(name.own) ?? 'brown')],
  ['celebration qingzhu', () => resultRig('恭喜获得', true, true)],
  ['win victory shengli lose shibai defeat success chenggong levelup shengji tupo unlock jiesuo huode obtain', name => {
    // A name without a known saying is announced as a victory. Only the text for defeat leads to
    // the losing look, so every other saying, such as one for a new level, gets the gold one.
    const text = sayingOf(name.own) ?? '胜利';
    return resultRig(text, text !== '失败');
  }],
  ['shine light glow guang kuang frame btn button bg ui logo title', name => effect(name, 'shine')],
  ['slash zhan daoguang', name => effect(name, 'slash')],
  ['burst', name => effect(name, 'burst')],
  ['bolt arrow', name => effect(name, 'bolt')],
  ['summon zhaohuan pillar zhen born chusheng appear', name => effect(name, 'pillar')],
  ['effect eff tx fx buff skill jineng bullet zidan hit bao boom', name => effect(name, battleEffects[placeOf(name.path) % battleEffects.length]!)],
  ['rat', name => monsterRig({ ...monsterLookOf(characterSeed(name)), ...animalLook(name.own, 'rat') })],
  ['penguin', name => monsterRig({ ...monsterLookOf(characterSeed(name)), ...animalLook(name.own, 'penguin') })],
  ['monster boss enemy guai guaiwu pet chongwu beast shou', name => monsterRig(monsterLookOf(characterSeed(name)))],
  ['model hero role player summoner xb juese npc spine', name => heroRig(lookOf(characterSeed(name)))],
];

/**
 * Never comes back empty: a name that no rule knows still gets a burst.
 */
export function rigOf(name: AssetName): Rig {
  const [kind] = name.own;
  // Both conditions are needed: the first of the asset's own words must be a kind of battle
  // effect, and `battle` must occur among all its words. This stands before the table, whose rules
  // for words like `arrow` would otherwise take such assets.
  if (isBattleEffect(kind) && name.all.includes('battle')) return battleEffectRig(kind, toneOf(name.own) ?? 'gold');
  // The whole table is tried with the asset's own words before the wider set gets a turn. So an
  // own word `monster` beats a folder called `effect`, although the rule for effects stands higher
  // in the table.
  for (const words of [name.own, name.all]) {
    // Within one pass the higher rule wins, whichever word comes first in the name. That is why
    // `rat` and `penguin` stand above the general rule for monsters: below it, a name with both
    // words would lose its animal.
    const found = rules.find(([list]) => list.split(' ').some(word => words.includes(word)));
    if (found) return found[1](name);
  }
  return effect(name, 'burst');
}
