interface Claims {
  role?: string | string[];
  'http://schemas.microsoft.com/ws/2008/06/identity/claims/role'?: string | string[];
}

/** The role claim has one of two names, and is a string or an array. */
export function getRoleNumberFromDecodedToken(claims: Claims) {
  const role = claims.role ?? claims['http://schemas.microsoft.com/ws/2008/06/identity/claims/role'];
  return Number(Array.isArray(role) ? role[0] : role);
}
