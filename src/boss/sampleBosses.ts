import { FeatureId } from '../data/FeatureId';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { WorldBossModule } from './world/WorldBossModule';
import { WorldBossInfo } from './world/WorldBossMsg';

/** For previews: three of the day's boxes are open. */
export function sampleBosses(): { module: FeatureId } {
  WorldBossModule.Ins.info = ProtoCodec.create(WorldBossInfo, { maxHurt: 345_678, rewardedIds: [1, 2, 3] });
  return { module: FeatureId.BossEvent };
}
