import { sidesBar } from '../../battle/view/hud/hudPrefabs';
import { watchedField } from '../../battle/view/scene/watchedField';

/** As high as the page of a hall, where these battles are shown. */
export default {
  ...watchedField('TeamField', 'ui/bg/bg_war_meadow', sidesBar('TeamField')),
  size: [720, 1076] as const,
};
