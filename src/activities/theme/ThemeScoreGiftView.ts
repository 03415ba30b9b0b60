/*
 * Lists gifts that open at certain scores and are limited in number for the whole server. `draw`
 * combines three sources for each gift: the rules, the player's progress, and the numbers taken on
 * the server, which come with the activity's ranking data. The resulting rows carry their own
 * `claim` function, so the list cells need no knowledge of the activity. `ThemeScoreGiftItem`
 * turns a row into the form that a task row shows.
 */
import type {
  ThemeJumpIcon as iconLayout,
  ThemeScoreGiftView as layout,
} from "#assets/ui/ActivityTheme/ThemeScoreGiftView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";
import type { ItemTap } from "#kit/List.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { ActivityService } from "../ActivityService.ts";
import { dynamicPageOf } from "../pages/DynamicPage.ts";
import type { Triple } from "./ActivityThemeData.ts";

interface Gift {
  id: number;
  score: number;
  prize: Triple[];
  /** How many of them exist on the whole server. */
  limit: number;
}

interface Rules {
  gift: Gift[];
  /** The activities in which the player can earn points, and the hero of the theme. */
  common: { jump: number[]; show: number };
}

interface Progress {
  score: number;
  /** The part of each gift that was not taken yet. If the map is empty, the gift was taken. */
  gift?: ({ dropMap?: object } | null)[];
}

interface Row extends Gift {
  /**
   * The player's score, the same in all rows, while `score` is what this gift needs.
   */
  reached: number;
  /**
   * True while the gift is ready and not yet claimed.
   */
  waits: boolean;
  isTaken: boolean;
  left: number;
  claim(): void;
}

class ThemeScoreGiftItem extends TaskRow<Row> {
  protected override read({ score, prize, reached, waits, isTaken, left }: Row): ShownTask {
    const rewards = ItemMgr.getItemDataListByDropList(prize);
    // A gift is missed when none is left and the player has neither a claim to it nor taken it.
    // One who has taken it sees 剩0份 instead.
    const isMissed = !left && !waits && !isTaken;
    const title = `${score}积分 · ${isMissed ? "已领完" : `剩${left}份`}`;
    // Whether a gift can be claimed follows from the server's map and not from the score: a player
    // may have the points for a gift that has run out. This is why the other case passes a fixed 0
    // of 1.
    const state = waits ? TaskState.finished : stateOf(isTaken, 0, 1);
    // The value is capped at the goal, so 250 points on a gift for 100 show as 100 of 100.
    return { title, rewards, state, value: Math.min(reached, score), max: score, way: 0 };
  }

  protected override claim(gift: Row): void {
    gift.claim();
  }
}

const ThemeJumpIcon = plainCell<typeof iconLayout>()((activity: number) => ({
  "icon.url": `theme_${activity}_png`,
  title: JsonTableMgr.getByKey(ConfigType.iconInfo, activity)?.name ?? "",
}));

/**
 * The player earns points with everything that he does in a theme. Points open gifts, as long as there are any left on
 * the server.
 */
export class ThemeScoreGiftView extends dynamicPageOf<typeof layout, Rules, Progress>(
  "ActivityTheme/ThemeScoreGiftView",
) {
  protected override createChildren(): void {
    this.giftList.itemRenderer = ThemeScoreGiftItem;
    this.jumpList.itemRenderer = ThemeJumpIcon;
    this.jumpList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => UIUtils.openActiveView(data.data), this);
  }

  protected override draw({ gift: gifts, common }: Rules): void {
    const { score = 0, gift: reached = [] } = this.progress ?? {};
    const taken = this.takenOnServer;
    this.scoreTxt.setVar("count", score);
    this.jumpList.data = common.jump;
    this.giftList.data = gifts.map((gift): Row => {
      // Gift ids start at 1 and the array at 0. An entry that is null or missing gives an
      // undefined map, which means that the gift was not reached.
      const { dropMap } = reached[gift.id - 1] ?? {};
      // Three cases are told apart here: a map with content waits to be claimed, an empty map was
      // taken, and no map is neither.
      const waits = Object.keys(dropMap ?? {}).length > 0;
      // The server's count can't push the number below 0. With a limit of 100 and 100 taken,
      // nothing is left.
      const left = Math.max(0, gift.limit - (taken[gift.id] ?? 0));
      return {
        ...gift,
        reached: score,
        waits,
        isTaken: Boolean(dropMap) && !waits,
        left: left || Number(waits),
        claim: () => ActivityService.instance.reciveDyanmic(this.rowId, gift.id),
      };
    });
  }

  /**
   * Gives the number taken by gift id. Without the activity or its ranking data the map is empty,
   * and the gifts appear with their full limit.
   */
  private get takenOnServer(): Readonly<Record<number, number>> {
    const { rankData } = ActivityService.instance.getActivityById(this.rowId) ?? {};
    return (rankData as { data?: { limit?: Record<number, number> } } | null)?.data?.limit ?? {};
  }
}
register("ThemeScoreGiftView", ThemeScoreGiftView);
