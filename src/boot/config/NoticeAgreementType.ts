/** What the agreement window shows. */
export enum NoticeAgreementType {
  Notice = 0,
  User = 1,
  Privacy = 2,
  AgreementSet = 3,
  /** Who may play. */
  Age16 = 4,
}
