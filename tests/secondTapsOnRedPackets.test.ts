/*
 * Hands costOnce four rows for two red packet views, each with one row for taking a packet and one
 * for the refresh button.
 */
import { costOnce } from "./costOnce.ts";

/**
 * Picks the first slot that has data and is ripe, or undefined if there is none.
 */
const ripe = `window.slots.find(({ data, pages }) => data && pages.state === "ripe")?.ui`;

costOnce({ account: "robber", words: [] }, [
  ["GW_CLIENT_RED_BAG_GET", `"RedPackageView"`, ["RedPackageView", ripe]],
  ["GW_CLIENT_RED_BAG_FLUSH", `"RedPackageView"`, ["RedPackageView", "window.refurshBtn"]],
  ["GW_CLIENT_BULLION_GET", `"RedOverseaPackageView"`, ["RedOverseaPackageView", ripe]],
  ["GW_CLIENT_BULLION_FLUSH", `"RedOverseaPackageView"`, ["RedOverseaPackageView", "window.refurshBtn"]],
]);
