import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Shape } from "#engine/Shape.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { tween } from "#engine/Tween.ts";
import { Component } from "#kit/Component.ts";
import type { HPPushNotification } from "#schema/Notification_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { i18n2 } from "#shell/start/i18n.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { isBeforeStep } from "../navigation/tutorial.ts";

/** Where a text begins, at the right end of the strip. */
const rightEdge = 599;
const leftEdge = 54;
/** The visible width of the strip, and how many milliseconds a text needs to cross it. */
const visibleWidth = 545;
const passingTime = 12_000;

/** The server's notices. They move through the strip from right to left, one after another. */
export class MarqueeView extends Component {
  declare txt: TextField;
  declare maskImg: Shape;
  isTween = false;

  constructor() {
    super();
    this.touchable = false;
    EventMgr.addEventListener(GameEvent.CHANNEL_TYPE_SYSTEM_LAMP, this.updateInfo, this);
  }

  protected override onBuilt(): void {
    this.txt.view.mask = this.maskImg.view;
  }

  private get queue(): HPPushNotification[] {
    return serviceNamed("ChatService").marqueeArray;
  }

  onShow(): void {
    this.turn("hidden");
  }

  private turn(page: "hidden" | "shown"): void {
    this.getController("isShow")!.page = page;
  }

  /** Called when there are new notices. They wait until the present one has passed. */
  updateInfo(): void {
    // During the tutorial, notices must not cover the controls that new players have to tap.
    if (isBeforeStep(Enumcommon.ID_190002)) this.queue.length = 0;
    if (!this.isTween) this.next();
  }

  private next(): void {
    const { queue, txt } = this;
    while (queue.length && !textOf(queue[0])) queue.shift();
    this.isTween = queue.length > 0;
    this.turn(this.isTween ? "shown" : "hidden");
    txt.text = this.isTween ? textOf(queue[0])! : "";
    txt.x = rightEdge;
    if (!this.isTween) return;
    const width = Math.max(txt.textWidth, visibleWidth);
    tween<TextField>(txt)
      .to({ x: leftEdge - width }, Math.ceil((passingTime / visibleWidth) * width))
      .call(() => {
        queue.shift();
        this.next();
      });
  }
}

/** The text of a notice; nothing if the tables do not contain it. Texts of players are not marked up. */
function textOf({ notificationId, params }: HPPushNotification): string | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.paomadeng, notificationId);
  if (row) return i18n2(row.text, params.map(escapeMarkup));
  log(`There is no text for the notice ${notificationId}`);
  return undefined;
}
