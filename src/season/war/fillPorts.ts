import { mainStatePort } from '../../ui/state/mainStatePort';

mainStatePort.hasSeasonWar = () => true;
