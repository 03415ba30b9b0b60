/** Matches invalid names: a wrong first letter, a letter that is not allowed, or the same mark twice in a row. */
export const unfitName = /^[^a-z\d\u4e00-\u9fa5]|[^\w.\-\u4e00-\u9fa5]|([_.-])\1/i;
