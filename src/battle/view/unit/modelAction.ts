import { ModelActionName } from '../../../ui/common/model/SpineModelComponent';

/** Models are drawn for screens that show one of them. */
export const MODEL_SCALE = 0.68;

/** What the stage calls them, and what the models have. */
const actions: Readonly<Record<string, string>> = {
  idle: ModelActionName.DJ,
  run: ModelActionName.PB,
  hit: ModelActionName.SK,
};

export const modelAction = (action: string): string => actions[action] ?? action;
