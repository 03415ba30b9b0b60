import { escapeMarkup } from "#engine/text/markup.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { List } from "#kit/List.ts";
import type { HPActivity201RecordItem } from "#schema/Activity_proto.ts";
import { BagData } from "#services/items/BagData.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { TxtListRender } from "./cells.ts";

/** The number of visible lines, the height of each, and how many milliseconds it takes to move up by one. */
const [linesAtOnce, height, pace] = [8, 34, 600];
/** How many milliseconds the first and the last lines stay. */
const pause = 1000;

/** Shows who has won what. If there are more lines than fit, they move up in a loop. */
export class NewsTicker {
  constructor(private readonly list: List) {
    list.itemRenderer = TxtListRender;
  }

  show(news: readonly HPActivity201RecordItem[]): void {
    this.list.data = news.map(lineOf);
    this.run();
  }

  private run(): void {
    const pane = this.list.scrollPane!;
    this.stop();
    pane.scrollTo(0, 0);
    const more = this.list.data.length - linesAtOnce;
    if (more <= 0) return;
    const way = { posY: height * more };
    tween(pane)
      .wait(pause)
      .to(way, pace * more)
      .wait(pause)
      .call(this.run, this);
  }

  stop(): void {
    stopTweens(this.list.scrollPane!);
  }
}

function lineOf({ playerName, itemType, itemID, itemQuantity }: HPActivity201RecordItem): string {
  const items = BagData.inst();
  const color = R.getHeroNameColor((items.GetColorById(itemID) ?? 1) - 1);
  const name = items.GetNameByTYPEandID(itemType, itemID);
  return lang(7002, escapeMarkup(playerName), color, name, itemQuantity);
}
