import { settings } from "#declarations/settings.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Emitter, type EngineEvent } from "#engine/Emitter.ts";
import { Socket } from "#engine/Socket.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";

/**
 * Whether the connection has to be encrypted: account and token must not be readable on their way to another machine.
 */
function isEncrypted(host: string): boolean {
  if (MyConfig.wss || globalThis.location?.protocol === "https:") return true;
  return !settings.unencrypted && !/^(localhost|127(\.\d+){3}|\[::1\])$/.test(host);
}

/**
 * A connection to a game server, which can be opened again at any time. It sends "connect", "close", "ioError" and,
 * for messages that its subclass reads, "data". A failed opening sends "ioError" and "close".
 */
export abstract class Connection extends Emitter {
  protected socket: Socket | null = null;
  protected state: "closed" | "opening" | "open" = "closed";
  private hostName = "";

  /** The host of the last connection made by host and port, until it is closed. */
  get host(): string {
    return this.hostName;
  }

  get connected(): boolean {
    return this.socket?.connected ?? false;
  }

  get opening(): boolean {
    return this.state === "opening";
  }

  connect(host: string, port: number): void {
    this.open(`${isEncrypted(host) ? "wss" : "ws"}://${host}:${port}`);
    this.hostName = host;
  }

  connectByUrl(url: string): void {
    this.open(url);
  }

  protected open(url: string): void {
    this.close();
    this.state = "opening";
    this.socket = new Socket(url)
      .on("open", this.onOpen, this)
      .on("data", ({ data }) => this.receive(new Uint8Array(data)), this)
      .on("error", this.onError, this)
      .on("close", this.onClose, this);
  }

  /** If the connection was open, "close" is sent after the present event; otherwise it is not sent. */
  close(): void {
    this.socket?.close();
    this.socket = null;
    if (this.state === "open") queueMicrotask(() => this.reportClose());
    this.state = "closed";
    this.hostName = "";
  }

  protected abstract receive(message: Uint8Array<ArrayBuffer>): void;

  private onOpen({ data }: EngineEvent): void {
    this.state = "open";
    this.emit("connect", data);
  }

  private onError({ data }: EngineEvent): void {
    this.state = "closed";
    this.emit("ioError", data);
  }

  private onClose({ data }: EngineEvent): void {
    this.state = "closed";
    this.reportClose(data);
  }

  private reportClose(event?: unknown): void {
    this.emit("close");
    EventMgr.dispatch(GameEvent.SOCKET_CLOSE, event);
  }
}
