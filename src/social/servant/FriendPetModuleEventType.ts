/** What `FriendPetModule` announces. */
export enum FriendPetModuleEventType {
  MasterChanged = 0,
  PetsChanged = 1,
  StatusChanged = 2,
  CandidatesChanged = 3,
  RefreshDtChanged = 4,
  WorkRecordsChanged = 5,
  /** Something has happened between the player and their master or one of their servants. */
  EventsAdded = 6,
  BroadcastsChanged = 7,
  LikeStatusChanged = 8,
  /** Some servants have another figure than before. */
  LooksChanged = 9,
  /** With the answer that names who has taken servants from the player, and the caller's own arguments. */
  RobbersGot = 10,
  MailChanged = 11,
  /** With the mail, after `MailChanged`. */
  MailRead = 12,
  /** With the uuids, after `MailChanged`. */
  MailDeleted = 13,
}
