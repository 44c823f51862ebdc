import './MailBoxView';
import './MailDetailView';
import './MailModule';
import './MailProxy';
import './MailWriteView';
