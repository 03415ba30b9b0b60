/*
 * Checks the medal service against the real tables, without a server or a window. The helper `own`
 * feeds it medals through updateMedalData, the same way as a server message, so each call also
 * recounts the bag and updates the red dots. SmithyService is imported just for its side effects,
 * because updateMedalData asks for it by name. All tests share one service, whose medals are
 * cleared before each of them.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { item } from "#assets/tables/item.ts";
import { medal } from "#assets/tables/medal.ts";
import { rune } from "#assets/tables/rune.ts";
import { runeCompound } from "#assets/tables/runeCompound.ts";
import { runeSkill } from "#assets/tables/runeSkill.ts";
import { RuneInfo } from "#schema/Rune_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import "../smithy/SmithyService.ts";
import { MedalPart, NewMedalService } from "./NewMedalService.ts";

let service: NewMedalService;

beforeAll(() => {
  useTables(item, medal, rune, runeCompound, runeSkill);
  services.setup();
  service = NewMedalService.instance;
});
beforeEach(() => {
  // The counts in medalUndressMap need no reset, since the next updateMedalData builds that map
  // anew.
  service.medals.clear();
  MyData.PlayerInfo = partly({ SmeltValue: 0 });
  BagService.instance.items = [];
});

/**
 * Makes medals from a text like "1123". Each digit is the kind of one medal. The ids consist of the kind and the
 * position.
 */
function own(kinds: string, part = MedalPart.free): string[] {
  // "1123" gives the ids 1a, 1b, 2c and 3d. The same text gives the same ids again, so a second
  // call replaces those medals and doesn't add to them.
  const medals = [...kinds].map((kind, index) => ({
    ...RuneInfo(),
    id: `${kind}${String.fromCharCode(97 + index)}`,
    defId: Number(kind),
    part,
  }));
  service.updateMedalData({ RuneInfo: medals, isDel: 0 });
  return medals.map(({ id }) => id);
}

test("Messages from the server add, change and remove medals, and worn ones are not counted", () => {
  own("1136");
  own("5", MedalPart.first);
  const counts = () => [1, 3, 5, 6].map((kind) => service.getMedalUndressCountByLevel(kind));
  // The medal of kind 5 is worn, so its count is undefined and not 0: the map has entries just for
  // kinds in the bag.
  expect(counts()).toEqual([2, 1, undefined, 1]);
  // The first medal in the map is 1a. Its copy below has the same id and another part, so it
  // replaces the stored one and leaves the bag.
  const [worn] = service.getMedals();
  service.updateMedalData({ RuneInfo: [{ ...worn!, part: MedalPart.second }], isDel: 0 });
  expect(counts()).toEqual([1, 1, undefined, 1]);
  const gone = [service.getMedalsDataById("3c")!, { ...RuneInfo(), id: "never seen" }];
  service.updateMedalData({ RuneInfo: gone, isDel: 1 });
  expect(counts()).toEqual([1, undefined, undefined, 1]);
  expect(service.getMedalsByPart(MedalPart.free, ["1b"]).map(({ id }) => id)).toEqual(["6d"]);
  expect(service.getMedalsByPartAndDefId(MedalPart.free).map(({ id }) => id)).toEqual(["1b"]);
});

// In the first row, kinds 1, 2 and 3 have 3, 4 and 4 medals, and kind 6 is left out. The largest
// size is 4, and kind 2 is the first to reach it. In the second row the size is capped at 5, so
// kind 2 with five comes before kind 3 with seven.
test.each([
  ["the largest group, the lower kind of equals", "111222233336666", "", "2d 2e 2f 2g"],
  ["the first kind with five", "1222223333333", "", "2b 2c 2d 2e 2f"],
  ["more of the chosen kind", "2333", "3c", "3c 3b 3d"],
  ["nothing for a kind that has no others", "223", "3c", "3c"],
  ["nothing of the last kind", "66", "", undefined],
])("Automatic choice of medals for refining: %s", (_, owned, selected, chosen) => {
  own(owned);
  expect(service.getAutoComposeMedalIds(selected ? [selected] : [])?.join(" ")).toBe(chosen);
});

test("The picture of a medal shows its quality and its first attribute", () => {
  const picture = (defId: number, ...ids: number[]) =>
    service.getMedalResourceId({ defId, AttributeData: ids.map((id) => ({ id, type: 1, value: 1 })) });
  // The number is 4 * (defId - 1) + the index in `pictured` + 1. For kind 2 with 203 that is 4 + 2
  // + 1 = 7. An attribute without a picture, or none, has the index -1, which gives 0 for kind 1
  // and 8 for kind 3.
  expect([picture(2, 203, 201), picture(1, 211), picture(3)]).toEqual([7, 0, 8]);
});

test("Red dots appear when a gift is available, and when five medals can be refined and paid for", () => {
  const lit = () => [1, 2].map((number) => RedMgr["_tipsValue"].get(`V_REFINE_${number}`));
  own("3333");
  BagService.instance.updateItems({ itemInfos: [{ itemID: 20_031, count: 19 }] } as never);
  MyData.PlayerInfo.SmeltValue = 999;
  // Owns the same four medals again. This call is needed because the dots are worked out anew in
  // updateMedalData, after the item count and SmeltValue have been set.
  own("3333");
  expect(lit()).toEqual([false, false]);
  own("33333");
  expect(lit()).toEqual([false, false]);
  MyData.PlayerInfo.SmeltValue = 1000;
  BagService.instance.updateItems({ itemInfos: [{ itemID: 20_031, count: 20 }] } as never);
  // Still the same five medals. Just the two amounts have risen, from 19 to 20 and from 999 to
  // 1000.
  own("33333");
  expect(lit()).toEqual([true, true]);
});
