import { GameEvent } from "#declarations/GameEvent.ts";
import { purseEvents } from "#home/widgets/MoneyCostLabel.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { EventName } from "#shell/start/EventMgr.ts";
import { ActivityService } from "../ActivityService.ts";
import { ActivityPage } from "./ActivityPage.ts";

/** Events that can change the page: for the activity, the player's progress, and his money. */
export const dynamicNews: readonly EventName[] = [
  GameEvent.ACTIVITY_DYNAMIC_UPDATE,
  NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST,
  ...purseEvents,
];

/**
 * A page of an activity whose configuration comes from the server. `draw` gets the configuration. Everything is
 * already known, so nothing is requested.
 */
export abstract class DynamicPage<Conf = any, Progress = any> extends ActivityPage<Conf> {
  protected override readonly news = dynamicNews;

  protected override readonly question = (
    callback: (conf: Conf) => void,
    owner: unknown,
    missing: () => void,
  ) => {
    const conf = this.info;
    if (conf) callback.call(owner, conf);
    else missing();
  };

  protected override get info(): Conf | undefined {
    return ActivityService.instance.getDynamicActivityConfigById(this.rowId);
  }

  protected override keep(): void {}

  /** The player's progress. */
  protected get progress(): Progress | null {
    return ActivityService.instance.getDynamicActivityServerDataById(this.rowId) as Progress | null;
  }
}

/**
 * The base class of such a page: `class DropExchangeView extends dynamicPageOf<typeof layout,
 * Rules>("ActivityTheme/DropExchangeView")`.
 */
export function dynamicPageOf<L extends Layout, Conf, Progress = unknown, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, DynamicPage<Conf, Progress>, Own> {
  return fromLayout<L, DynamicPage<Conf, Progress>, Own>(DynamicPage<Conf, Progress>, () =>
    address.split("/"),
  );
}
