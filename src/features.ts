// The game's features, in the order in which their managers start.
import './net/entity/index';
import './platform/fillPorts';
import './boot/login/fillPorts';
import './player/index';
import './bag/index';
import './activity/index';
import './adventure/index';
import './equip/index';
import './hero/index';
import './social/chat/index';
import './social/friend/index';
import './social/mail/index';
// Whatever registers itself by name and is not imported by anybody above.
import './registered';
