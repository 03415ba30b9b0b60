import { GameEvent } from "#declarations/GameEvent.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { GuildWarData } from "./GuildWarData.ts";
import type { GuildWarMsgItem } from "./GuildWarMsgItem.ts";

/** The position of an announcement outside the screen, and the one where it is shown. */
const [away, seen] = [-315, -1];
const [moving, reading, pause] = [500, 2000, 100];

/** Announces the fights on the map. Two announcements are shown at a time; the others wait. */
export class WarNews {
  /** The places for announcements, by their numbers in `GuildWarData`. */
  private readonly places: ReadonlyMap<number, GuildWarMsgItem>;

  constructor(...places: readonly GuildWarMsgItem[]) {
    this.places = new Map(places.map((place, index) => [index + 1, place]));
    for (const { ui } of places) ui.x = away;
    EventMgr.addEventListener(GameEvent.GUILD_WAR_MSG_UP, this.onNews, this);
  }

  private onNews({ params }: { params: string }): void {
    GuildWarData.msgList.push(params);
    this.play();
  }

  private play(): void {
    const { msgList, playInfo } = GuildWarData;
    const free = [...this.places].find(([number]) => !playInfo[number]);
    if (!free || !msgList.length) return;
    const [number, place] = free;
    playInfo[number] = true;
    place.data = msgList.shift()!;
    tween(place.ui, 1)
      .to({ x: seen }, moving, ease.quartInOut)
      .wait(reading)
      .to({ x: away }, moving, ease.quartInOut)
      .wait(pause)
      .call(() => {
        playInfo[number] = false;
        this.play();
      });
  }

  end(): void {
    EventMgr.removeEvents(this);
    for (const { ui } of this.places.values()) stopTweens(ui);
    GuildWarData.playInfo = {};
  }
}
