import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { MyClient } from "./MyClient.ts";

/** Leaves a server that answers too slowly, and lets the player decide what to do. */
export class SlowServer {
  /** What the player was asked last. */
  private asked?: { content: string; onCancel(): void };

  constructor(
    private readonly client: MyClient,
    private readonly reconnect: () => void,
  ) {}

  get isAsking(): boolean {
    return Boolean(this.asked) && FairyGUI.getOpenUI(WindowType.ConfirmView)[0]?.data === this.asked;
  }

  leave(): void {
    const { client } = this;
    client.autoCnnSign = client.enableError = false;
    client.close();
    // If the dialog is closed without a choice, the client reconnects as well.
    let next = this.reconnect;
    const onCancel = () => (next = () => FairyGUI.open(WindowType.NetErrorUI));
    // The tutorial would lie above the question.
    const { guideLayer } = MyGame.inst;
    guideLayer.visible = false;
    const goOn = () => {
      guideLayer.visible = true;
      client.autoCnnSign = client.enableError = true;
      if (!client.isOnline()) next();
    };
    EventMgr.once(`${GameEvent.closeUI}${WindowType.ConfirmView}`, goOn, this);
    this.asked = { content: "您的网络较差,已断开连接", onCancel };
    FairyGUI.open([WindowType.ConfirmView, this.asked]);
  }

  /** The client is connected again. */
  stopAsking(): void {
    if (this.isAsking) FairyGUI.close(WindowType.ConfirmView);
  }
}
