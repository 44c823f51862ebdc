// The game's features, in the order in which their managers start.
import './net/entity/index';
import './platform/fillPorts';
import './boot/login/index';
import './player/index';
import './bag/index';
import './activity/index';
import './adventure/index';
// Whatever registers itself by name and is not imported by anybody above.
import './registered';
