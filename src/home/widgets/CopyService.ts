import { Emitter } from "#engine/Emitter.ts";
import { BaseService } from "#shell/start/BaseService.ts";

/** A room that players share while they are in a copy of a map. */
class CopyRoom extends Emitter {
  readonly players: unknown[] = [];

  constructor(readonly id: number) {
    super();
  }

  $tryEnter(): void {}

  onCopyEvent(): void {}
}

/** Keeps the player in one copy at a time. The room that is left hears "close". */
export class CopyService extends BaseService {
  room: CopyRoom | null = null;

  enterCopy(id: number): void {
    this.exitCopy();
    this.room = new CopyRoom(id);
    this.room.$tryEnter();
  }

  exitCopy(): void {
    this.room?.emit("close");
    this.room = null;
  }
}
