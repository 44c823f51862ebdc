import './FriendPetModule';
import './FriendPetProxy';
