import { openSometimes } from "#server/shop/shop.ts";
import { activityRun } from "./calendar.ts";

/** The shop of the activities, which is there while its own one runs. */
const shop = 99;
const run = activityRun(110);
openSometimes(shop, () => run.mustBeOn());
