import { BtnColor } from '../../data/BtnColor';
import { GuildWarPhase } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { meetsConditions } from './warConditions';

interface WarStanding {
  /** The war's phases concern the guild. Others wait for the next war. */
  isIn: boolean;
  /** Without one there is nothing to fulfil now. */
  button?: { color: BtnColor; label: string };
  /** What the button tells. */
  hint?: string;
}

const fit = { color: BtnColor.YELLOW, label: '条件符合' };
const unfit = { color: BtnColor.GRAY, label: '条件不符' };

/** Where the player's guild stands in a phase. */
export function warStanding(status = GuildWarPhase.Close): WarStanding {
  const war = GuildWarModule.Ins;
  if (!war.isWarOpen()) return { isIn: false };
  const isFit = meetsConditions();
  if (status === GuildWarPhase.Close) {
    if (isFit) return { isIn: true, button: fit, hint: '条件已达成，报名结束后自动分入赛区' };
    return { isIn: true, button: unfit, hint: '请在报名结束前达成全部条件' };
  }
  if (status === GuildWarPhase.Division) {
    if (war.canEnroll()) return { isIn: true, button: fit, hint: '正在匹配赛区，请耐心等待' };
    return {
      isIn: false,
      button: unfit,
      hint: isFit ? '报名已截止，可参加下届门派战' : '门派未达成条件，无缘本届门派战',
    };
  }
  if (!war.canEnroll() || !war.warInfo?.id) return { isIn: false };
  return { isIn: true, button: { color: BtnColor.YELLOW, label: '匹配中' } };
}
