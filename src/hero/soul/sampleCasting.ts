import { BagModule } from '../../bag/BagModule';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SoulCastHero } from '../../net/records/Hero';
import { sampleHeroes } from '../sampleHeroes';
import { SoulCastModule } from './SoulCastModule';
import { SoulCastInfo } from './SoulCastMsg';

/** Of the sample heroes the one that has come far. */
export const SAMPLE = '401';

/** For previews: a hero in its third realm, whose second talent still waits. Its casting has come to `current` of 60. */
export function sampleCasting({ transformLevel = 14, current = 60 } = {}): void {
  sampleHeroes();
  BagModule.Ins.setAll([
    { code: 30800401, num: 12 },
    { code: 30000240, num: 30 },
    { code: 30000241, num: 8 },
  ]);
  const casting = { uuid: SAMPLE, transformLevel, talents: [14], pendingRealms: [12] };
  const goals = [
    { code: 80001, key: 3, isTarget: 0 },
    { code: 80002, key: 1, isTarget: 1 },
    { code: 80003, key: 0, isTarget: 0 },
  ];
  const progressTime = TimeMgr.Ins.serverTime();
  const info = { heroUuid: SAMPLE, current, target: 60, progressTime, goals: JSON.stringify(goals) };
  SoulCastModule.Ins.setHeroes([ProtoCodec.create(SoulCastHero, casting)], true);
  SoulCastModule.Ins.setInfo(ProtoCodec.create(SoulCastInfo, info));
}
