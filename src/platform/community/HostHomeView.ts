import { RegisterClass } from '../../core/base/RegisterClass';
import { CommunityPanel } from './CommunityPanel';

/** Only a picture, with the host's button below it. */
@RegisterClass('HostHomeView')
export class HostHomeView extends CommunityPanel {
  protected override get wantsHostButton(): boolean {
    return true;
  }
}
