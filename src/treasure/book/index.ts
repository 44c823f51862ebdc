import './CelestialBookEntity';
import './CelestialBookModule';
import './CelestialBookProxy';
import './CelestialBookReward';
import './fillPorts';
