import { bagPort } from '../bag/bagPort';
import { GmProxy } from './GmProxy';

bagPort.grant = things => GmProxy.Ins.sendAddRewards(things);
