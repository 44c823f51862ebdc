import { loginDataPort } from '../../ui/state/loginData';
import { SummonerModule } from './SummonerModule';

loginDataPort.summoner = info => SummonerModule.Ins.setInfo(info);
