/*
 * Feeds player records into the service as the server would, then checks what the player gets to
 * see: red dots, counts, notices and questions. Spies record the notices, requests and opened
 * windows, and are emptied before each test. Most values sit right at a limit, so a pair of checks
 * shows on which side the limit itself falls. The last test also opens a territory's window and
 * taps its buttons.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { HPPlayerMineData, MineFightInfo, MineFightPlayerInfo } from "#schema/MineFight_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { buyMorale, buyTroops } from "./buying.ts";
import type { GuildManorInfoView } from "./GuildManorInfoView.ts";
import { reserveOf } from "./reserves.ts";
import { SkyWarService } from "./SkyWarService.ts";
import "./GuildManorInfoView.ts";

const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
const open = vi.spyOn(FairyGUI, "open");

beforeAll(async () => {
  await useGame("Guild", "GuildManor");
  // With the opening check fixed to true, only the player's level can lock the manor.
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  // The purchase question shows and hides money on this bar, so a stand-alone object with both
  // methods is enough.
  MyGame.inst.resourceBarLayer = { showResourcesNow() {}, hideResources() {} } as never;
});
beforeEach(() => {
  // Notices are replaced by a function that does nothing, while opening windows below is only
  // cleared and still really happens.
  told.mockReset().mockReturnValue();
  request.mockReset();
  open.mockClear();
  // The last test relies on these ids: player 7 is the user, and guild 3 is his own.
  MyData.user = Object.assign(new UserData(), { id: 7, level: 60, unionID: 3, json: {} });
});
afterEach(closeWindows);

/** The server's data about the player. */
function tell(changes: Partial<HPPlayerMineData>): void {
  // Both recovery times start at the present, so no recovery is due and the counts stay as given
  // unless a test moves the times back.
  const now = MyData.serverTime;
  const full = { troops: 100, energy: 100, lastRecoverTroopsTime: now, lastRecoverEnergtTime: now };
  SkyWarService.instance.getUserData({ ...HPPlayerMineData(), ...full, ...changes });
}

test("Red dots of the manor show that the player can settle, or that his store is full", () => {
  const lit = vi.spyOn(RedMgr, "updateValue");
  const dots = (changes: Partial<HPPlayerMineData>) => {
    lit.mockClear();
    tell(changes);
    // Takes the value sent for each key since the clearing above. A key that was not updated makes
    // the test fail.
    return ["V_SKY_REWARD", "V_SKY_JOIN"].map((key) => lit.mock.calls.find(([name]) => name === key)![1]);
  };
  // One payment short of a full day leaves the dot off. The join dot stays off because the player
  // has already settled.
  expect(dots({ awardNum: 1439, ingMineId: 2 })).toEqual([false, false]);
  expect(dots({ awardNum: 1440, ingMineId: 2 })).toEqual([true, false]);
  // Exactly 20 morale and 50 troops are enough; the next check has one troop fewer.
  expect(dots({ energy: 20, troops: 50 })).toEqual([false, true]);
  expect(dots({ energy: 20, troops: 49 })).toEqual([false, false]);
  // One level lower turns off both dots, although the store is full and the player could otherwise
  // settle.
  MyData.user.level = 59;
  expect(dots({ awardNum: 1440 })).toEqual([false, false]);
});

test("Troops and morale recover one by one, even while the manor is closed", () => {
  const now = MyData.serverTime;
  // At 300 seconds per troop, 650 seconds give 2 troops and leave 50 seconds over, so the next
  // comes in 250. A whole day of morale stops at the maximum of 100, with nothing left to wait
  // for.
  tell({ troops: 80, lastRecoverTroopsTime: now - 650, energy: 98, lastRecoverEnergtTime: now - 86_400 });
  expect(reserveOf("troops")).toMatchObject({ count: 82, secondsToNext: 250 });
  expect(reserveOf("energy")).toMatchObject({ count: 100, secondsToNext: 0 });
});

test("Troops and morale can only be bought when the player has too few", () => {
  // Returns the question if a window was opened, otherwise the notice that refused the purchase.
  const offered = (buy: () => void, changes: Partial<HPPlayerMineData>) => {
    told.mockClear();
    open.mockClear();
    tell(changes);
    buy();
    const [question] = open.mock.calls.map(
      ([target]) => (target as [string, { content: string }])[1].content,
    );
    return question ?? told.mock.calls[0]![0];
  };
  expect(offered(buyTroops, { troops: 12 })).toBe("是否花费140金条将兵力恢复到40？");
  // Having exactly the goal is already too many to buy.
  expect(offered(buyTroops, { troops: 40 })).toBe("兵力已超过40无法继续购买");
  // The same 12 troops were accepted above, so only the settlement can be the reason here.
  expect(offered(buyTroops, { troops: 12, ingMineId: 1 })).toBe("必须搬离领地才能购买兵力");
  // One earlier purchase selects the second price in the list.
  expect(offered(buyMorale, { energy: 19, buyEnergtNum: 1 })).toBe("是否花费50金条提升20士气？");
  expect(offered(buyMorale, { energy: 19, buyEnergtNum: 5 })).toBe("是否花费150金条提升20士气？");
  expect(offered(buyMorale, { energy: 20 })).toBe("士气已超过20无法继续购买");
});

test("A territory explains why the player cannot settle or attack", async () => {
  // Troops are just enough to settle and morale is one short, so the refusal must name morale.
  tell({ troops: 50, energy: 19 });
  FairyGUI.open(["GuildManorInfoView", { mineId: 1 }]);
  await passTime();
  const view = FairyGUI.getOpenUI("GuildManorInfoView")[0] as unknown as GuildManorInfoView;
  // Plays the server's answer about one territory, with the number of settlers taken from the
  // players passed in.
  const news = (id: number, ...players: Partial<MineFightPlayerInfo>[]) => {
    const mineInfo = { ...MineFightInfo(), id, playerSize: players.length };
    const playerInfo = players.map((player) => ({ ...MineFightPlayerInfo(), ...player }));
    EventMgr.dispatchEvent(new ServerMessageEvent(code.MINE_FIGHT_ONE_DATA_C, 0, { mineInfo, playerInfo }));
  };
  // Returns the first notice that the tap caused, or undefined if there was none.
  const tap = async (target: unknown) => {
    told.mockClear();
    FairyGUI.click(target as never);
    await passTime();
    return told.mock.calls[0]?.[0];
  };
  const attack = (line: number) => tap((view.memberList.cellAt(line) as any).child("btnAttack"));

  expect(await tap(view.info.btnJoin)).toBeUndefined();
  // The window shows territory 1, so news about territory 2 must leave it empty.
  news(2, { playerId: 7 });
  expect(view.countTxt.text).toBe("");
  news(1, { playerId: 8, guildId: 3 }, { playerId: 9 });
  await passTime();
  expect(view.countTxt.text).toBe("当前人数：2/10    我方军团：1人   其他军团：1人");
  expect(await tap(view.info.btnJoin)).toBe("进入城市需要20士气值");
  expect(await attack(1)).toBe("必须进入领地才能进攻玩家");
  news(1, { playerId: 7, guildId: 3 }, { playerId: 8, guildId: 3 }, { playerId: 9 });
  await passTime();
  expect(await attack(2)).toBe("至少需要20士气值才能进攻玩家");
  // Now morale just suffices and troops are one short.
  tell({ troops: 9, energy: 20 });
  expect(await attack(2)).toBe("至少需要10兵力值才能进攻玩家");
  // Full reserves rule out a shortage as the reason for the next two refusals.
  tell({});
  expect([await attack(0), await attack(1)]).toEqual(["不能进攻自己人", "不能进攻自己人"]);
  // Every refusal above must have come before a request was sent.
  expect(request).not.toHaveBeenCalled();
});
