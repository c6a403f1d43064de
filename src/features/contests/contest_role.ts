/** The users' roles in a contest. A district manager leads a legion of shops. */
export const Role = { districtManager: 0, shopManager: 1, guide: 2, companyHead: 3 };

export const leadsSeveralShops = (role: number) =>
  role === Role.districtManager || role === Role.companyHead;
