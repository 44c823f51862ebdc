import { RiskModule } from '../../adventure/RiskModule';
import { RiskModuleEventType } from '../../adventure/RiskModuleEventType';
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import type { EventDispatcher } from '../../core/events/EventDispatcher';
import { FishingModule } from '../../fishing/FishingModule';
import { FishingModuleEventType } from '../../fishing/FishingModuleEventType';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';

/** What the `dotFollows` of a handler can name. */
export type DotSource = 'account' | 'guild' | 'items' | 'level' | 'spirits' | 'stage' | 'trials';

/** Who tells of a change, and by which event. */
export const dotSources = (): readonly (readonly [DotSource, EventDispatcher, number])[] => [
  ['account', RoleModule.Ins, RoleModuleEventType.BindStateChanged],
  ['guild', GuildModule.Ins, GuildModuleEventType.SelfChanged],
  ['items', BagModule.Ins, BagModuleEventType.Update],
  ['level', RoleModule.Ins, RoleModuleEventType.LevelUp],
  ['spirits', FishingModule.Ins, FishingModuleEventType.SpiritsChanged],
  ['stage', RiskModule.Ins, RiskModuleEventType.StageChanged],
  ['trials', HeroModule.Ins, HeroModuleEventType.TrialInfoReady],
];
