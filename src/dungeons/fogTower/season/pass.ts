import { PayConst } from "#declarations/shops.ts";
import { getMoneyByPayID } from "#shell/util/tableLookups.ts";

const usualPrice = 30;

/** The price of the season's advanced pass in yuan. */
export const passPrice = () => getMoneyByPayID(PayConst.SHA_DIAO) ?? usualPrice;
