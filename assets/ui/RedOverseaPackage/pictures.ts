/*
 * Supplies the pouch's rays, drawn at 600, and the gold bars.
 */
import type { Pictures } from "#assets/art/picture.ts";
import { bars, burst } from "#assets/art/redPackets.ts";

export const pictures: Pictures = { burst: burst("#ffc56a", 600), bars };
