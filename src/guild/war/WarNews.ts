import { GameEvent } from "#declarations/GameEvent.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { GuildWarData } from "./GuildWarData.ts";
import type { GuildWarMsgItem } from "./GuildWarMsgItem.ts";

/** Where a piece of news waits beside the screen, and where it is read. */
const [away, seen] = [-315, -1];
const [moving, reading, pause] = [500, 2000, 100];

/** Tells of the fights on the map, two at a time and the others after them. */
export class WarNews {
  /** By the numbers under which `GuildWarData` knows them. */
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
