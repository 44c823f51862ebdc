export enum MailStatus {
  Unread = 0,
  /** What was attached is claimed. */
  Read = 1,
}

/** The templates in `MailTable` that are treated in a way of their own. */
export enum MailKey {
  /** Written by the operators: the text comes with the mail. */
  TextMailA = 1,
  TextMailB = 2,
  /** Written by another player. */
  PlayerMail = 176,
  ServantMailA = 208,
  ServantMailB = 210,
}

/** What the server fills into a mail's text, and with it how the value is given. */
export enum MailParamKind {
  Zero = 0,
  Text = 1,
  /** [[kind, code, amount], …] */
  Rewards = 2,
  /** [text, code, kind]: the name of a thing, or for a player the text. */
  Ref = 3,
}

/** The tabs of the mail box. */
export enum MailTab {
  Ordinary = 0,
  /** What the player's spirit servants have sent. */
  Servant = 1,
}

/** What `MailModule` announces. */
export enum MailModuleEventType {
  MailsChanged = 0,
  /** The server has read mails for the player, and given what was attached. Comes after `MailsChanged`. */
  MailsRead = 1,
  /** Comes before `MailsChanged`. */
  MailsDeleted = 2,
  BlackListChanged = 3,
}
