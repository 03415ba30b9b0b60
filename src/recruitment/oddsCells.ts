/*
 * Turns hero and item odds into the fields of list cells, each combining a framed render with the
 * chance as text.
 */
import type { RiftOdds } from "#assets/ui/RecruitmentView/rift.ts";
import type { HeroOdds } from "#assets/ui/RecruitmentView/unlimited.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";

/** The cells of heroes with their chances. */

const percent = (rate: number) => `${rate.toFixed(2)}%`;

/**
 * Takes the rate as a fraction, so 0.5 becomes 50.00%. A hero without a config gets an empty name.
 */
export const DrawCardRateItemRender = plainCell<typeof HeroOdds>()(
  ({ defId, rate }: { defId: number; rate: number }) => ({
    ...framed(CardItemRender2, { defId }),
    nameTxt: getConfigByDefId(defId)?.name ?? "",
    title: percent(100 * rate),
  }),
);

/**
 * Here the rate is already a percentage and isn't rounded: 2.5 becomes 2.5%.
 */
export const TimeAndSpaceRiftPreItemRender = plainCell<typeof RiftOdds>()(
  (item: ShownItem & { rate: number }) => ({
    ...framed(ShowItemRender, item),
    title: `${item.rate}%`,
  }),
);
