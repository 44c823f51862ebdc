import { RegisterClass } from '../../../core/base/RegisterClass';
import { SoundName } from '../../../data/SoundName';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RewardEntityList } from '../../../net/entity/RewardEntityList';
import { AudioMgr } from '../../audio/AudioMgr';
import { ScrollListView } from '../../list/ScrollListView';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import type { RewardItem } from './RewardItem';

interface RewardListArgs {
  rewards: RewardEntityList;
  tip?: string;
}

const PER_ROW = 4;
const CELL_WIDTH = 175;
const ROW_HEIGHT = 225;
/** Of the panel, besides the list. */
const MARGIN = 173;
const TIP_HEIGHT = 30;

/** What the player can get. */
@RegisterClass('RewardListPopup')
export class RewardListPopup extends PopupView<RewardListArgs> {
  override popScale = false;
  private readonly panel = this.g('panel');
  private readonly title = this.c('titleLight', SpinePlayer);
  private readonly lb_tips = this.c('lb_tips', GameLabel);
  private readonly list = this.c('list', ScrollListView<RewardItem>);

  override onOpen(): void {
    this.title.playIntro('jlyl_1', 'jlyl_2');
    AudioMgr.Ins.playSound(SoundName.RewardPreview);
  }

  override refresh({ rewards, tip = '' } = this.args): void {
    const { length } = rewards;
    const rows = length > PER_ROW ? 2 : 1;
    this.lb_tips.string = tip;
    this.list.node.setSize(Math.min(length, PER_ROW) * CELL_WIDTH, rows * ROW_HEIGHT);
    this.panel.height = MARGIN + rows * ROW_HEIGHT + (tip ? TIP_HEIGHT : 0);
    this.list.items = rewards.entites.toArray().map(entity => ({ entity, rate: 0 }));
  }
}

sampleArgs(RewardListPopup, () => ({
  rewards:
    EntityFactory.Ins.createRewardList([1, 2, 4].map(code => ({ kind: 1, code, num: 500 }))) ?? new RewardEntityList(),
  tip: '通关第10关可获得以下奖励',
}));
