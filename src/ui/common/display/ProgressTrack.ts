import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ScrollView } from '../../../engine/components/ScrollView';
import { field } from '../../../engine/fields';
import type { LayoutListView } from '../../list/LayoutListView';
import type { SegmentProgressBar } from '../../widgets/SegmentProgressBar';

/** Free space behind the last reward. */
const END = 50;

/** Rewards in a row above a bar that fills up to the next one. The rewards are as far apart as the list's spacing. */
@RegisterClass('ProgressTrack')
export class ProgressTrack extends BaseComponent {
  @field scroll!: ScrollView;
  @field bar!: SegmentProgressBar;
  @field list!: LayoutListView;

  setNodes(nodes: readonly object[]): void {
    const { bar, list, scroll } = this;
    const { spacingX, paddingLeft, paddingRight } = list.content!;
    list.items = nodes;
    const width = nodes.length && (nodes.length - 1) * spacingX + paddingLeft;
    bar.node.width = width;
    bar.length = width;
    bar.startRatio = width && paddingLeft / width;
    scroll.content!.width = width + paddingRight + END;
  }

  /** What each reward asks for; the last one fills the bar. */
  setTargets(targets: readonly number[]): void {
    this.bar.targets = targets;
    this.bar.maxValue = targets.at(-1) ?? 0;
  }

  setProgress(value: number): void {
    this.bar.curValue = value;
  }

  scrollToValue(value: number, offset = 0): void {
    this.scroll.scrollTo(this.bar.node.width * this.bar.getRate(value) + offset, 0);
  }
}
