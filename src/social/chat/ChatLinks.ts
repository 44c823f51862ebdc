import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf, readJson } from '../../core/base/readJson';
import { followLink } from './followLink';

/** Beside the text of a message: makes its links lead somewhere. */
@RegisterClass('ChatLinks')
export class ChatLinks extends BaseComponent {
  onLinkJump(link: string): void {
    followLink(listOf(readJson<unknown[]>(link, 'A link in the chat')));
  }
}
