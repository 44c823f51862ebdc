import type { TabRecord } from '../../ui/widgets/TabItem';
import { MagicModule } from './MagicModule';
import { ENGRAVE_MIN_QUALITY, qualityOf, STAR_MIN_QUALITY } from './magicRules';

export enum MagicGrowthTab {
  UpLevel = 0,
  UpStar = 1,
  Engrave = 2,
}

export interface GrowthTab extends TabRecord {
  index: MagicGrowthTab;
  title: string;
  /** Below the tab. */
  view: string;
  /** Of the weapon. */
  minQuality: number;
  hasDot(uuid: string): boolean;
}

const tabs: readonly GrowthTab[] = [
  {
    index: MagicGrowthTab.UpLevel,
    text: '升级',
    title: '升 级',
    view: 'MagicLevelUpView',
    minQuality: 0,
    hasDot: uuid => MagicModule.Ins.levelUpDot(uuid),
  },
  {
    index: MagicGrowthTab.UpStar,
    text: '升星',
    title: '升 星',
    view: 'MagicStarView',
    minQuality: STAR_MIN_QUALITY,
    hasDot: uuid => MagicModule.Ins.starUpDot(uuid),
  },
  {
    index: MagicGrowthTab.Engrave,
    text: '刻铭',
    title: '刻 铭',
    view: 'MagicEngraveView',
    minQuality: ENGRAVE_MIN_QUALITY,
    hasDot: () => false,
  },
];

/** What can be done for such a weapon. */
export const growthTabsOf = (code: number): GrowthTab[] =>
  tabs.filter(({ minQuality }) => qualityOf(code) >= minQuality);
