import { Emitter } from "#engine/Emitter.ts";
import { BaseService } from "#shell/start/BaseService.ts";

/** The connection to a copy of a map that several players share. */
class CopyRoom extends Emitter {
  readonly players: unknown[] = [];

  constructor(readonly id: number) {
    super();
  }

  $tryEnter(): void {}

  onCopyEvent(): void {}
}

/** Allows the player to be in only one copy at a time. The room that he leaves gets "close". */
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
