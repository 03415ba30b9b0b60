/*
 * Plays the treasure board with the real client service and view against the real server handlers,
 * in one process and without a network. Requests of the client go straight to a handler, and
 * answers and pushes come back through deliver. Items shown to the player are added up in told, to
 * be compared with the bag at the end. The setup must open the board before the test replaces the
 * function that opens windows.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import "#dungeons/treasure/FindTreasureBg.ts";
import { FindTreasureService } from "#dungeons/treasure/FindTreasureService.ts";
import type { FindTreasureView } from "#dungeons/treasure/FindTreasureView.ts";
import "#dungeons/treasure/FindTreasureView.ts";
import { frames } from "#engine/frames.ts";
import { ReceiveMsg } from "#net/codec/ReceiveMsg.ts";
import { MyClient } from "#net/MyClient.ts";
import { handOverDecoded } from "#net/pushes/handedOver.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import { handlerOf } from "#server/core/answers.ts";
import { writeBody } from "#server/core/bodies.ts";
import type { Player } from "#server/core/Player.ts";
import { act, addAccount } from "#server/core/players.ts";
import type { Session } from "#server/core/Session.ts";
import "#server/main.ts";
import { amountOf, bagOf } from "#server/services/goods.ts";
import { useGame } from "#tests/useGame.ts";
import { giveDice } from "./treasure.ts";

const { GainitemView, FindTreasureDrawView, FindTreasureLunPanRewardView } = WindowType;
let player: Player;
let board: FindTreasureView;
let service: FindTreasureService;
/** The items that the player was told about, by their ids. */
const told = new Map<number, number>();
/** A higher number would take some seconds. */
const throws = 1000;

const tell = (id: number, count: number) => told.set(id, (told.get(id) ?? 0) + count);

/** Converts a message of the server to the form that the game gets. */
function deliver(id: number, record: any): void {
  // Items announced by this message are counted here, since it isn't passed on to the client's
  // treasure code.
  if (id === code.SHOW_ITEM_S)
    for (const { ItemId, ItemCount } of record.Items.ShowItems) tell(ItemId, ItemCount);
  if (id < code.PUSH_TREASURE_HUNT_INFO || id > code.TREASURE_HUNT_TURN_TABLE) return;
  // Writing and parsing the body takes the record through the real message format, so a field lost
  // there would show up in the test.
  const params = ReceiveMsg.parseToJson(id, writeBody(id, record));
  EventMgr.dispatchEvent(new ServerMessageEvent(id, 0, params));
}

beforeAll(async () => {
  await useGame("FindTreasure");
  handOverDecoded();
  service = FindTreasureService.instance;
  MyData.user = Object.assign(new UserData(), { id: 1, json: {} });
  player = addAccount("finder");
  player.info.genTime = 1;
  // A minimal session: pushes reach the client at once, and calls meant for after the reply run
  // immediately.
  player.session = { push: deliver, afterReply: (call: () => void) => call(), player } as unknown as Session;
  vi.spyOn(MyClient.inst, "sendMsg").mockImplementation((id, values) => {
    // The answer is delivered under the id of its request, before sendMsg returns.
    deliver(Number(id), handlerOf(Number(id))!(player.session!, values));
    return 0;
  });
  FairyGUI.open("FindTreasureView");
  await passTime();
  board = FairyGUI.getOpenUI("FindTreasureView")[0] as FindTreasureView;
});

test("Over 1,000 throws with lost connections, client and server agree on the hero's place and all gains", () => {
  let empty = 0;
  // These replace the windows: the first counts the gains, the others act at once as a player
  // would. Opening a window that isn't listed throws.
  const windows: Record<string, (data: any) => void> = {
    [GainitemView](gains: { id: number; num: number }[]) {
      for (const { id, num } of gains) tell(id, num);
      if (!gains.length) empty++;
    },
    [FindTreasureDrawView]: () => service.net_draw(),
    [FindTreasureLunPanRewardView]: () => service.net_luckChoose(1),
  };
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => {
    // The target is a name or a pair of name and data. Flattening by one level handles both and
    // keeps a list of gains whole.
    const [name, data] = [target].flat() as [string, unknown];
    windows[name]!(data);
  });
  const before = new Map(bagOf(player));
  giveDice(player, throws);
  for (let count = 0; count < throws; count++) {
    // The server reads 0 as an ordinary throw and 1 to 6 as the chosen face of a remote die, so
    // both kinds take turns.
    service.net_dice(count % 7);
    // Every eleventh throw loses its connection, at frame 0 to 4 of the roll: throw 22 at frame 2,
    // throw 33 at frame 3. Infinity never matches a frame.
    const loss = count % 11 === 0 ? count % 5 : Infinity;
    for (let frame = 0; service.isRolling; frame++) {
      frames.step(1500);
      if (frame === loss) EventMgr.dispatch(GameEvent.ENTER_GAME);
    }
    // Asks the server for the hero's place afresh, so the client isn't compared with its own copy.
    const { location } = act(player, code.PUSH_TREASURE_HUNT_INFO, {});
    expect(board.mapIndex).toBe(location);
    expect(board.mapData.has(location!)).toBe(true);
    if (service.compasses) service.net_luckInfo();
  }
  // Follows the order of told, so the lists match entry by entry. An item shown twice but given
  // once makes them differ.
  const gained = [...told.keys()].map((id) => [id, amountOf(player, id) - (before.get(id) ?? 0)]);
  expect(gained).toEqual([...told]);
  expect(empty).toBe(0);
  // Without this, a run in which nothing was shown would pass, as two empty lists are equal.
  expect(told.size).toBeGreaterThan(10);
});
