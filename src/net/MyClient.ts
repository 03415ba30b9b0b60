import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { settings } from "#declarations/settings.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { runtime } from "#engine/device.ts";
import { hasPage } from "#engine/node.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { faults, guarded } from "#engine/errors.ts";
import { HP_proto } from "#schema/schema.ts";
import type { Repeat } from "#shell/start/client.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { debug, log, logger } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { Entry, type EntryEnd } from "./Entry.ts";
import { Heartbeat } from "./Heartbeat.ts";
import type { MessageId, ReplyHandler, Values } from "./messages.ts";
import { type Incoming, NewServerConnection } from "./NewServerConnection.ts";
import { type FieldListFile, FieldLists, replyList, requestList } from "./older/FieldLists.ts";
import { Reconnection } from "./Reconnection.ts";
import type { NetConst } from "./older/NetConst.ts";
import { notSent, tellRefusal } from "./refusals.ts";
import { type Callbacks, type Matter, type Request, RequestQueue } from "./RequestQueue.ts";
import { SlowServer } from "./SlowServer.ts";

/** Fields of requests that must not appear in logs. */
const secret = /token|puid|cdkey/i;

/** A data file with texts by number. */
interface TextFile {
  readonly values: readonly (readonly [number: string | number, text: string])[];
}

/**
 * The game's only request client. Each frame goes first to the decoder with its hooks, then to the request's own
 * callback, then to the listeners of the message id. If the server refuses a request, its error callback is called, or
 * the player gets a notice.
 */
export class MyClient {
  private static instance?: MyClient;

  static get inst(): MyClient {
    return (this.instance ??= new MyClient());
  }

  /** The texts for return codes. */
  errorMap: Readonly<Record<number, string>> = {};
  /** The blocked words. */
  restrictMap: Readonly<Record<number, string>> = {};
  /** Whether the client reconnects after a loss. */
  autoCnnSign = true;
  /** Whether the network-error screen opens after a loss if the client does not reconnect. */
  enableError = true;
  /** Logs in and reports whether the server has let the player in. `net.ts` sets this function. */
  login: (callback: (success: boolean) => void) => void = (callback) => callback(false);

  private readonly fieldLists = new FieldLists();
  private readonly connection = new NewServerConnection(this.fieldLists);
  private readonly requests = new RequestQueue();
  private readonly heartbeat = new Heartbeat(this);
  private readonly entry = new Entry(this);
  private readonly reconnection = new Reconnection(this);
  readonly slowServer = new SlowServer(this, () => this.reconnection.start());
  private connectCallback: ((open: boolean) => void) | null = null;
  private isEntering = false;
  private matter: Matter | null = null;

  constructor() {
    this.connection
      .on("connect", this.onConnect, this)
      .on("ioError", this.onClose, this)
      .on("close", this.onClose, this)
      .on("data", this.onMessage, this)
      .on("unreadable", ({ data }) => {
        const request = this.requests.answered(data.nSerialNo, data.protoID);
        if (request) this.refuse(request);
      });
    this.addListen(HP_proto.code.LOGIN_C, this.onLogin, this);
  }

  // Requests

  /** The callbacks are called on the owner. If there is an error callback, the player gets no notice of a refusal. */
  rpc<Id extends MessageId>(id: Id, values: Values<Id>, callback: ReplyHandler<Id>, owner: object): void;
  rpc<Id extends MessageId>(
    id: Id,
    values: Values<Id>,
    callback?: ReplyHandler<Id> | null,
    error?: ReplyHandler<Id> | null,
    owner?: unknown,
    repeat?: Repeat,
  ): void;
  rpc(
    id: MessageId,
    values: object,
    onReply?: ReplyHandler | null,
    error?: ReplyHandler | object | null,
    owner: unknown = error,
    repeat?: Repeat,
  ): void {
    const onError = typeof error === "function" ? (error as ReplyHandler) : null;
    this.request(id, values, repeat, { onReply, onError, owner });
  }

  /** Sends a request without callbacks: only the listeners of its id hear the reply. Returns its serial number. */
  sendMsg<Id extends MessageId>(id: Id, values?: Values<Id>, repeat?: Repeat): number {
    return this.request(id, (values ?? {}) as object, repeat).nSerialNo;
  }

  /**
   * Sends a request, or returns an unanswered one in its place. Without a connection the request is dropped and a
   * reconnection begins. Requests of timers do not start a reconnection: otherwise two devices with the same account
   * would throw each other out for ever.
   */
  private request(id: MessageId, values: object, repeat?: Repeat, callbacks?: Callbacks): Request {
    const isPassing = this.isEntering || id === HP_proto.code.LOGIN_C || id === HP_proto.sys.HEART_BEAT;
    const isOnline = this.isOnline();
    if (!isOnline && !this.entry.running && !TimerManager.ins().isUnasked) this.reconnection.start();
    const touches = MyGame.inst.stage?.touches;
    // A window does not open twice when the player taps the same control again.
    const isAgain = repeat === "question" && Boolean(touches?.isAnswered && touches.isAgain);
    const isSent = isPassing || repeat === "always" || (repeat === "question" && !isAgain);
    const latest = isSent ? undefined : this.requests.underWay(id).at(-1);
    if (latest && (repeat === "oneAtATime" || isSame(latest.data, values))) return latest;
    const { matter } = this;
    if (matter) matter.unanswered++;
    const request = this.requests.make(id, values, { isPassing, repeat, isAgain, matter, ...callbacks });
    if (isOnline) {
      this.requests.add(request);
      queueMicrotask(() => this.processQueue());
      return request;
    }
    queueMicrotask(() => this.refuse(request));
    return request;
  }

  /** Requests made by `ask` belong to the present connection and end with it. */
  whileEntering(ask: () => void): void {
    this.isEntering = true;
    try {
      ask();
    } finally {
      this.isEntering = false;
    }
  }

  /**
   * Reports a request that will never be answered as refused. The player gets no notice, since he knows that the
   * connection is lost.
   */
  private refuse(request: Request): void {
    if (request.isPassing) return;
    this.call(request, request.onError, new ServerMessageEvent(Number(request.protoID), notSent, {}));
    this.settle(request.matter);
  }

  private call(
    { protoID, owner, isAgain, matter }: Request,
    callback: Callbacks["onReply"],
    event: ServerMessageEvent,
  ) {
    if (!callback) return;
    const answer = () => guarded(`The callback of the request ${protoID}`, () => callback.call(owner, event));
    const { stage } = MyGame.inst;
    // Then it does not open a window again that the first answer has just opened.
    this.within(matter, () => (isAgain && stage ? stage.touches.followAgain(answer) : answer()));
  }

  /** Calls `done` when all requests made by `ask` were answered, including those that their callbacks make. */
  untilAnswered(ask: () => void, done: () => void): void {
    const matter: Matter = { unanswered: 1, done };
    try {
      this.within(matter, ask);
    } finally {
      this.settle(matter);
    }
  }

  private within(matter: Matter | null | undefined, call: () => void): void {
    const outer = this.matter;
    this.matter = matter ?? null;
    try {
      call();
    } finally {
      this.matter = outer;
    }
  }

  private settle(matter: Matter | null | undefined): void {
    if (matter && --matter.unanswered === 0) matter.done();
  }

  /** Hears every successful reply and every push of an id. An owner can have one listener for each id. */
  addListen<Id extends MessageId>(id: Id, handler: ReplyHandler<Id>, owner: object): void {
    EventMgr.addEventListener(id, handler, owner);
  }

  onceListen<Id extends MessageId>(id: Id, handler: ReplyHandler<Id>, owner: object): void {
    EventMgr.once(id, handler, owner);
  }

  delListener<Id extends MessageId>(id: Id, handler: ReplyHandler<Id>, owner: object): void {
    EventMgr.removeEventListener(id, handler, owner);
  }

  /** This works without timers, because browsers delay the timers of a hidden page by up to a minute. */
  private processQueue(): void {
    while (this.isOnline()) {
      const request = this.requests.take();
      if (!request) return;
      this.doSendMessage(request);
    }
  }

  /** The values of all unanswered requests of an id, in the order in which they were made. */
  underWay<Id extends MessageId>(id: Id): Values<Id>[] {
    return this.requests.underWay(id).map(({ data }) => data) as Values<Id>[];
  }

  private doSendMessage(request: Request): void {
    const { protoID, data, nSerialNo } = request;
    if (debug) log("发给服务器：协议号:", protoID, JSON.stringify(data, withoutSecrets));
    try {
      this.connection.send(request);
    } catch (error) {
      this.requests.answered(nSerialNo, Number(protoID));
      faults.report(`The request ${protoID} was not sent:`, error);
      this.refuse(request);
    }
  }

  // Replies and pushes

  private onMessage({ data: message }: EngineEvent<Incoming>): void {
    const { protoID: id, retCode, nSerialNo, data } = message;
    log("服务器返回：协议号:", id, " code:", retCode);
    if (id === HP_proto.sys.HEART_BEAT) this.heartbeat.answered();
    const request = this.requests.answered(nSerialNo, id);
    const event = new ServerMessageEvent(id, retCode, data);
    const callback = retCode ? request?.onError : request?.onReply;
    if (request) this.call(request, callback, event);
    if (!retCode) this.dispatch(event, id, !request);
    else if (!callback) tellRefusal(retCode, id);
    this.settle(request?.matter);
  }

  private dispatch(event: ServerMessageEvent, id: number, isPush: boolean): void {
    EventMgr.dispatchEvent(event);
    // Listeners of the older message set use its codes as texts.
    if (isPush && this.fieldLists.has(replyList(id)))
      EventMgr.dispatchEvent(
        new ServerMessageEvent(requestList(id) as NetConst, event.retCode, event.params),
      );
  }

  // The connection

  isOnline(): boolean {
    return this.connection.connected;
  }

  /**
   * Opens a new connection. The callback gets true when it is open. It gets false for every failure during a
   * reconnection.
   */
  connectServer(callback?: ((open: boolean) => void) | null, owner?: unknown): void {
    this.autoCnnSign = true;
    this.connectCallback = callback ? (open) => callback.call(owner, open) : null;
    const game = this.gatewayGame();
    if (game !== undefined && settings.gatewayHost)
      return this.connection.connectByUrl(`wss://${settings.gatewayHost}/proxy_gate/?gameid=${game}`);
    // Without a page, the server's address has to be known.
    if (!MyData.serverDomain && !hasPage) return callback?.call(owner, false);
    const host = MyData.serverDomain || location.hostname;
    const port = MyData.serverPort || Number(location.port);
    logger.info(`连接服务器:${host}:${port}`);
    this.connection.connect(host, port);
  }

  /** The number that the operator's gateway needs, if the game server is reached through it. */
  private gatewayGame(): number | undefined {
    if (runtime() === "qqgame") return MyData.serverID;
    return MyData.serverWss === "wss://" ? undefined : 310001;
  }

  /** Connects and logs in after a tap of the player. */
  enter(done: EntryEnd, onOpen?: () => void): void {
    this.reconnection.stop();
    this.entry.start(done, onOpen);
  }

  close(): void {
    if (this.reconnection.running) return;
    this.connection.close();
    this.heartbeat.stop();
  }

  /** Drops all requests and reports them as refused. */
  reset(): void {
    for (const request of this.requests.reset()) queueMicrotask(() => this.refuse(request));
  }

  private onConnect(): void {
    log("onConnect:");
    const callback = this.connectCallback;
    this.connectCallback = null;
    callback?.(true);
  }

  /** An error counts as a close. A lost connection may report both. */
  private onClose(): void {
    log("onClose");
    EventMgr.dispatch(GameEvent.SERVER_CONNECT_CLOSE);
    this.heartbeat.stop();
    this.requests.setAside();
    // A new connection has already replaced this one.
    if (this.connection.opening) return;
    if (this.entry.running) {
      this.entry.fail();
    } else if (this.reconnection.running) {
      this.connectCallback?.(false);
      this.reconnection.lost();
    } else if (this.autoCnnSign) {
      this.reconnection.start();
    } else if (this.enableError) {
      FairyGUI.open(WindowType.NetErrorUI);
    }
  }

  /** Whether a window about the connection covers the whole game. */
  get coversGame(): boolean {
    const windows = ["NetReconnectUI", WindowType.NetErrorUI];
    return this.slowServer.isAsking || windows.some((name) => FairyGUI.isOpenUI(name));
  }

  private onLogin(): void {
    this.reconnection.stop();
    FairyGUI.close(WindowType.NetErrorUI);
    FairyGUI.close("SmallLoadingUI");
    this.slowServer.stopAsking();
    this.requests.sendAgain();
    this.processQueue();
    this.startHearBeat();
  }

  startHearBeat(): void {
    this.heartbeat.start();
  }

  stopHearBeat(): void {
    this.heartbeat.stop();
  }

  // Data files that are loaded at the start

  /** The field lists of the older message set. */
  addProtocol(file: FieldListFile): void {
    this.fieldLists.add(file);
  }

  addError(file: TextFile): void {
    this.errorMap = textsOf(file);
  }

  addRestrict(file: TextFile): void {
    this.restrictMap = textsOf(file);
  }
}

const isSame = (values: object, others: object) => JSON.stringify(values) === JSON.stringify(others);

const textsOf = ({ values }: TextFile) =>
  Object.fromEntries(values.map(([number, text]) => [Number(number), text]));

function withoutSecrets(name: string, value: unknown): unknown {
  return secret.test(name) ? "***" : value;
}

register("MyClient", MyClient);
declare module "#declarations/classes.ts" {
  interface Classes {
    MyClient: typeof MyClient;
  }
}
