/** What makes a player's name unfit: how it begins, a letter that names do not have, the same mark twice in a row. */
export const unfitName = /^[^a-z\d\u4e00-\u9fa5]|[^\w.\-\u4e00-\u9fa5]|([_.-])\1/i;
