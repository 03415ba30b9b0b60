import { FightTypeEnum } from "#declarations/battle.ts";
import { type Classes, classNamed } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Component } from "#kit/Component.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";

/** The server's numbers for screens with comments. */
const windowKinds: Record<number, number> = {
  [FightTypeEnum.SUPER_BOSS]: 1,
  [FightTypeEnum.SKY_WAR]: 2,
};
const [opened, closed] = [0, 1];

/** The comments of all players, which cross the screen during some fights. The server is told who is watching. */
export class Comments {
  private readonly kind: number;
  private readonly bar: InstanceType<Classes["BarrageMainView"]>;

  constructor(place: Component, fightType: number, point?: number) {
    this.kind = windowKinds[fightType] ?? 1;
    serviceNamed("BarrageService").barrageStateByCopy[fightType] ??= true;
    const Bar = classNamed("BarrageMainView");
    this.bar = new Bar(place);
    this.bar.skinName = place;
    this.bar.setWinData(fightType, point);
    net.sendWindowOperate(this.kind, opened);
  }

  /** Called when the fight is over. There are no comments on the result. */
  stop(): void {
    this.bar.dispose();
  }

  end(): void {
    this.stop();
    net.sendWindowOperate(this.kind, closed, () =>
      EventMgr.dispatch(GameEvent.END_FIGHT_AND_SEND_CLOSE_WINDOW),
    );
  }
}
