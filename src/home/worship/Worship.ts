import { net } from "#net/net.ts";
import type { HPRankInfo, HPWorshipInfo } from "#schema/Worship_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The rankings with worship, by their numbers in the requests. */
export enum WorshipRanking {
  power = 1,
  championship = 2,
  arena = 3,
}

const mostADay = 3;

/** Whom the player has worshipped today in one ranking, and how often its first players were worshipped so far. */
export class Worship {
  info: HPWorshipInfo | null = null;

  constructor(private readonly ranking: WorshipRanking) {}

  get left(): number {
    return Math.max(0, mostADay - (this.info?.worshipIds.length ?? 0));
  }

  get leftText(): string {
    return `${this.left}/${mostADay}`;
  }

  /** The record of one of the first players. */
  entryOf(player: number | undefined): HPRankInfo | undefined {
    return this.info?.info.find(({ playerId }) => playerId === player);
  }

  has(player: number): boolean {
    return this.info?.worshipIds.includes(player) ?? false;
  }

  ask(answered: () => void): void {
    net.WorShipInfo(this.ranking, (info) => {
      this.info = info;
      answered();
    });
  }

  /** If the server refuses, nothing changes. */
  give(player: number, done: () => void): void {
    net.WorShipGetAwrad(player, this.ranking, () => {
      if (this.info && !this.has(player)) this.info.worshipIds.push(player);
      done();
    });
  }

  /**
   * Updates a button that worships a player. It is disabled if the player cannot worship anybody else today, and for
   * himself.
   */
  showOn(button: { title: string; enabled: boolean }, player: number): void {
    const isDone = this.has(player);
    button.title = isDone ? "已膜拜" : "膜拜";
    button.enabled = !isDone && this.left > 0 && player !== MyData.user.id;
  }
}

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    WorshipData: HPWorshipInfo | null;
  }
}
