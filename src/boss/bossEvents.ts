import type { FeatureId } from '../data/FeatureId';
import type { BossEvent } from './BossEvent';
import { CalamityModule } from './calamity/CalamityModule';
import { StarBossModule } from './star/StarBossModule';
import { WorldBossModule } from './world/WorldBossModule';

/** In the order of their tabs. */
export const bossEvents = (): readonly BossEvent[] => [WorldBossModule.Ins, CalamityModule.Ins, StarBossModule.Ins];

/** Unknown ones are the world boss. */
export const bossEventOf = (module: FeatureId): BossEvent =>
  bossEvents().find(({ rules }) => rules.feature === module) ?? WorldBossModule.Ins;
