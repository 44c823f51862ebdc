export enum LanguageType {
  Default = 0,
  Chinese = 1,
  TraditionalChinese = 2,
  English = 3,
}
