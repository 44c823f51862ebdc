import { gamePort } from '../../boot/session/gamePort';
import { platformPort } from '../platformPort';
import { LiveStreamModule } from './live/LiveStreamModule';
import { SubscribeProxy } from './SubscribeProxy';

// What others need of the host's community.

gamePort.liveState = () => LiveStreamModule.Ins.liveFlag;
platformPort.subscribe = ids => SubscribeProxy.Ins.subscribe(ids);
