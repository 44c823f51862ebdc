import { ProtoCodec } from '../../net/message/ProtoCodec';
import { HeroModule } from '../HeroModule';
import { sampleHeroes } from '../sampleHeroes';
import { HeroTrialModule } from './HeroTrialModule';
import { TrialInfo } from './HeroTrialMsg';

/** For the preview: the player has passed seven stages of the first trial. */
export function sampleTrials(): void {
  sampleHeroes();
  const heroes = HeroModule.Ins.heroes.filter(({ uuid }) => !['401', '802'].includes(uuid));
  const passedStages = Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map(stage => [80100 + stage, 1]));
  const teams = { 801: { uuids: heroes.map(({ uuid }) => uuid), num: heroes.length } };
  HeroTrialModule.Ins.setTrials({ info: ProtoCodec.create(TrialInfo, { passedStages, teams }), heroes });
}
