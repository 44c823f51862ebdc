import './MailModule';
import './MailProxy';
