import { BattleType } from '../../../data/BattleType';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { NewBattle } from '../../BattleMsg';
import type { BattleRecord } from '../../BattleRecord';
import { countDeeds } from '../../countDeeds';
import type { Fight } from '../../world/fight';

/** A battle that was computed here, with all its rounds and what everybody has done: `BattleModule.addBattle` replays it. */
export function recordingOf({ uuid, battleResult, teams }: BattleRecord, fought: Pick<Fight, 'rounds' | 'units'>) {
  const { rounds } = fought;
  return ProtoCodec.create(NewBattle, {
    battleType: BattleType.MainStage,
    battleResult,
    battleData: { uuid: `${uuid} replay`, rounds, totalRounds: rounds.length, isReplay: true },
    teams,
    entityResults: countDeeds(fought),
  });
}
