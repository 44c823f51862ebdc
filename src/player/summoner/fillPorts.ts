import { platformPort } from '../../platform/platformPort';
import { loginDataPort } from '../../ui/state/loginData';
import { SummonerModule } from './SummonerModule';

loginDataPort.summoner = info => SummonerModule.Ins.setInfo(info);
platformPort.summonerLevel = () => SummonerModule.Ins.info?.level;
