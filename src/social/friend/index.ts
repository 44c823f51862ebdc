import './FriendModule';
import './FriendProxy';
