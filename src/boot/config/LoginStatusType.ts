/** How far an account has come. */
export enum LoginStatusType {
  Error = -1,
  Init = 0,
  SdkLoggedIn = 1,
  AccountLoggedIn = 10,
  RoleLoggedIn = 150,
  InGame = 201,
}
