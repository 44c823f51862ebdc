import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActVoteState } from './heroVote';

export interface ShownCandidate {
  id: number;
  src: string;
  des: string;
  votes: number;
  state: ActVoteState;
  onVote(id: number, state: ActVoteState): void;
}

/** What a single vote is worth. */
const POPULARITY = 10;

@RegisterClass('ActVoteCandidateItem')
export class ActVoteCandidateItem extends BaseItem<ShownCandidate> {
  @field picture!: GameSprite;
  @field des!: Label;
  @field votes!: Label;
  @field btn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn, TouchEventType.Click, () => this.data.onVote(this.data.id, this.data.state));
  }

  override onRefresh(): void {
    const { src, des, votes, state } = this.data;
    this.picture.source = ResPath.extPath('vote', src);
    this.des.string = des;
    this.votes.string = `${POPULARITY * votes}人气`;
    this.btn.string = state === ActVoteState.Voted ? '已投票' : '投 票';
    this.btn.color = state === ActVoteState.CanVote ? BtnColor.YELLOW : BtnColor.GRAY;
  }
}
