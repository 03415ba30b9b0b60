import { openSometimes } from "#server/shop/shop.ts";
import { activityRun } from "./calendar.ts";

/** The shop of an activity. It is only open while the activity is running. */
const shop = 99;
const run = activityRun(110);
openSometimes(shop, () => run.mustBeOn());
