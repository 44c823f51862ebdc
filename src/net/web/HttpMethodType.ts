export enum HttpMethodType {
  Get = 0,
  Post = 1,
}
