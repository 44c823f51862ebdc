/** 灵仆: what somebody is among masters and servants. */
export enum PetIdentity {
  /** Neither. */
  Tourist = 0,
  Master = 1,
  /** Serves somebody. */
  Pet = 2,
}

export function identityOf(masterRole: object | undefined, petNum: number): PetIdentity {
  if (masterRole) return PetIdentity.Pet;
  return petNum > 0 ? PetIdentity.Master : PetIdentity.Tourist;
}
