import { expect, test, vi } from 'vitest';
import { Equipment, equip } from '../../world/game/equip';
import { answerNext, playInWorld } from '../../world/game/server/testing';
import { SoundName } from '../data/SoundName';
import { RewardParser } from '../net/entity/RewardParser';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Equip } from '../net/records/Equip';
import { AudioMgr } from '../ui/audio/AudioMgr';
import { EquipModule } from './EquipModule';
import { EquipModuleEventType } from './EquipModuleEventType';
import { EquipMsg } from './EquipMsg';
import { EquipProxy } from './EquipProxy';

const piece = (uuid: string, fields: Partial<Equip> = {}) => ProtoCodec.create(Equip, { uuid, ...fields });
const worn = (hero: string) => EquipModule.Ins.equipsOfHero(hero).map(({ uuid }) => uuid);

function countChanges() {
  const onChanged = vi.fn();
  EquipModule.Ins.on(EquipModuleEventType.EquipChanged, onChanged, {});
  return onChanged;
}

test('a piece goes from hero to hero, and each hero wears theirs in the order of the parts', () => {
  const onChanged = countChanges();
  const equips = EquipModule.Ins;
  equips.putEquips([piece('shoes', { code: 4, heroUuid: 'a' }), piece('sword', { code: 1, heroUuid: 'a' })]);
  equips.putEquip(piece('sword', { code: 1, heroUuid: 'a', level: 2 }));
  expect([worn('a'), equips.getEquip('sword')?.level]).toEqual([['sword', 'shoes'], 2]);
  equips.putEquip(piece('shoes', { code: 4, heroUuid: 'b' }));
  equips.putEquip(piece('sword', { code: 1 }));
  equips.putEquips([]);
  expect([worn('a'), worn('b'), onChanged.mock.calls.length]).toEqual([[], ['shoes'], 4]);
});

test('equipment grows at the server and is as new after a reset', () => {
  const player = playInWorld();
  player.get(Equipment).dress('hero');
  const proxy = EquipProxy.Ins;
  proxy.requestAll();
  const levels = () => EquipModule.Ins.equipsOfHero('hero').map(({ level, sectionLevel }) => [level, sectionLevel]);
  const [weapon, armour] = worn('hero');
  const onChanged = countChanges();
  proxy.levelUp({ uuid: weapon!, num: 5 });
  proxy.advance({ uuid: weapon! });
  proxy.levelUpAll({ heroUuid: 'hero' });
  expect(levels()).toEqual([[7, 1], [2, 0], [2, 0], [2, 0]]); // biome-ignore format: one row for each piece
  proxy.reclaim({ uuid: armour! });
  expect(levels()[1]).toEqual([1, 0]);
  proxy.resetHero({ heroUuid: 'hero' });
  expect([levels(), onChanged.mock.calls.length]).toEqual([Array(4).fill([1, 0]), 5]);
  player.push(EquipMsg, 'equipPush', { equipList: [{ uuid: weapon, heroUuid: 'hero', level: 9 }] });
  expect(EquipModule.Ins.getEquip(weapon!)?.level).toBe(9);
});

test.each([
  ['levelUp', 'sound, cost, callback'],
  ['advance', 'sound, cost, callback'],
  ['levelUpAll', 'sound, cost'],
  ['reclaim', 'reward window, callback with the answer'],
  ['resetHero', 'reward window'],
  ['previewReclaim', 'callback with the answer'],
  ['previewReset', 'callback with the answer'],
] as const)('after %s: %s', (request, expected) => {
  playInWorld();
  const steps: string[] = [];
  answerNext(equip, request, { cost: {}, reward: {} });
  vi.spyOn(AudioMgr.Ins, 'playSound').mockImplementation(name => {
    if (name === SoundName.EquipStrengthen) steps.push('sound');
  });
  vi.spyOn(RewardParser.Ins, 'apply').mockImplementation((reward, cost, showPopup = true) => {
    if (cost) steps.push(reward && showPopup ? 'reward window' : 'cost');
  });
  const done = (...answer: object[]) => steps.push(answer.length ? 'callback with the answer' : 'callback');
  EquipProxy.Ins[request]({ uuid: '', heroUuid: '', num: 1 }, [done]);
  expect(steps.join(', ')).toBe(expected);
});
