import { activityDropGiftI, rightsOfGifts } from "#assets/tables/activityDropGiftI.ts";
import { grantRight, holds } from "#server/services/rights.ts";
import { sell } from "./payments.ts";

/** The packs below dialogs, each with a privilege: who holds that has bought the pack. */
for (const { id, pay, price, drop: goods } of activityDropGiftI.rows) {
  const right = rightsOfGifts[id]!;
  sell(pay, {
    ...{ price, goods },
    left: (player) => Number(!holds(player, right)),
    deliver: (player) => grantRight(player, right),
  });
}
