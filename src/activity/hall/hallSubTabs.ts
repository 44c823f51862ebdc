import { EATYE } from '../../data/EATYE';
import { RedDotKey } from '../../data/RedDotKey';

interface SubTab {
  /** The activity that it shows. */
  id: number;
  text: string;
  notice?: RedDotKey;
}

const market = (market: number, messenger: number): readonly SubTab[] => [
  { id: market, text: '琳琅集市', notice: RedDotKey.ActPairTab1 },
  { id: messenger, text: '节日使者', notice: RedDotKey.ActPairTab2 },
];

/** Activities that share one tab of their hall, by the one whose tab it is. They stand on the banner of `actPage`. */
export const hallSubTabs: { readonly [id: number]: readonly SubTab[] | undefined } = {
  [EATYE.Act6]: [
    { id: EATYE.Act6, text: '日礼包' },
    { id: EATYE.Act8006, text: '周礼包' },
    { id: EATYE.Act9006, text: '月礼包' },
  ],
  [EATYE.Act122]: market(EATYE.Act122, EATYE.Act1122),
  [EATYE.Act4122]: market(EATYE.Act4122, EATYE.Act1522),
};
