interface Claims {
  role?: string | string[];
  'http://schemas.microsoft.com/ws/2008/06/identity/claims/role'?: string | string[];
}

/** The role stands in the access token as one text or as a list, under one of two names. */
export function getRoleNumberFromDecodedToken(claims: Claims) {
  const role = claims.role ?? claims['http://schemas.microsoft.com/ws/2008/06/identity/claims/role'];
  return Number(Array.isArray(role) ? role[0] : role);
}
