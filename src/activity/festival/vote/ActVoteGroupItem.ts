import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { ActVoteCandidateItem, ShownCandidate } from './ActVoteCandidateItem';

interface ShownGroup {
  group: number;
  candidates: readonly ShownCandidate[];
}

const BEFORE_A = 64;
/** More candidates than these stand closer together. */
const ROOM = 4;

@RegisterClass('ActVoteGroupItem')
export class ActVoteGroupItem extends BaseItem<ShownGroup> {
  @field title!: Label;
  @field candidates!: LayoutListView<ActVoteCandidateItem>;

  override onRefresh(): void {
    const { group, candidates } = this.data;
    this.title.string = `分组赛${String.fromCharCode(BEFORE_A + group)}组`;
    this.candidates.items = candidates;
    this.candidates.node.setScale(Math.min(1, ROOM / candidates.length));
  }
}
