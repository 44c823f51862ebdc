import { RegisterClass } from '../base/RegisterClass';

/** Whether the player wants the tutorial. It is kept on the device, for all accounts. */
@RegisterClass('GuideSkipCache')
export class GuideSkipCache {
  /** 0 not chosen, 1 with the tutorial, 2 without it. */
  choice = 0;
}
