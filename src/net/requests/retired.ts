/** Requests that the server does not support any more. Nothing is sent, and no callback is called. */
const nothing = (..._args: unknown[]): void => {};

export const batchGetGoodsFromPay = nothing;
export const cdkey = nothing;
export const getCardArr = nothing;
export const getCommonInfoByType = nothing;
export const getSoulList = nothing;
export const marketFlush = nothing;
export const signIn = nothing;
export const windowOperateSend = nothing;
