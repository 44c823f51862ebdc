import { RegisterClass } from '../core/base/RegisterClass';
import { List } from '../core/collections/List';

/** Lessons that only the player's device knows of. The client reads it and never writes it. */
@RegisterClass('GuideLocalRecord')
export class GuideLocalRecord {
  ids = new List<number>();
}
