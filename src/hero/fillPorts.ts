import { loginDataPort } from '../ui/state/loginData';
import { HeroModule } from './HeroModule';

loginDataPort.heroes = (_list, handbook) => HeroModule.Ins.setStarExp(handbook?.bookInfo?.starExp ?? 0);
