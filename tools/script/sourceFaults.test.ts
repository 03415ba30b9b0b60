/*
 * Runs the source checks on small made-up programs, kept as strings under the paths they would
 * have. Fine and faulty cases stand side by side, and each test compares the complete list of
 * messages in order. A false alarm therefore fails a test just as a missed fault does, and so does
 * a change in the order of the checks.
 */
import { expect, test } from "vitest";
import { idleExports } from "./idleExports.ts";
import { type Lessons, lessonFaults } from "./lessonFaults.ts";
import { nameFaults } from "./nameFaults.ts";
import { requestFaults } from "./requestFaults.ts";
import { sourceFaults } from "./sourceFaults.ts";

type Step = Lessons["steps"][number];

/**
 * The imported layout stays ShopView whatever the address is, so "Shop/SellView" gives a screen
 * whose address and layout disagree.
 */
const screen = (address: string) =>
  `import type { ShopView as layout } from "#assets/ui/Shop/views.ts";
   class ShopView extends windowOf<typeof layout, "face" | "frame">(\n  "${address}",\n  "FULL",\n) {}`;

test("Faults that no compiler finds are reported with their files", () => {
  // The near misses matter as much as the faults. In P, ROLE_DATA is heard three times without a
  // fault: twice with the same handler, and once with {} as an owner of its own. LOGINED gets two
  // different handlers for one owner, the second through EventMgr. Q shows that listeners are
  // counted per class, not per file.
  const files = {
    "src/shop/a.ts": screen("Shop/ShopView"),
    "src/shop/b.ts": screen("Shop/SellView"),
    "src/shop/c.ts": 'import { d } from "./d.ts";\nregister("SkillTipsView", d);',
    "src/kit/lists/d.ts": 'import { e } from "../List.ts";\n  register(WindowType.SkillTipsView, e);',
    "src/kit/e.ts": 'import { f } from "../shell/f.ts";\nimport { g } from "#server/main.ts";',
    "src/kit/h.ts": 'import "../home/h.ts";\nimport "./i.ts";\nconst j = import("../shop/j.ts");',
    "src/kit/k.ts": 'type K = import("#home/k.ts").K;',
    "src/home/l.ts":
      'register("L", L);\ndeclare module "#declarations/classes.ts" {\n interface Classes { L: typeof L; M: typeof M }\n}',
    "src/declarations/serviceNames.ts": 'export const serviceNames = ["MailService"];',
    "src/home/m.ts": "abstract class Letters<T> extends BaseService {}",
    "src/home/n.ts": 'class GiftService extends Letters<N> {}\nregister("GiftService", GiftService);',
    "src/home/o.ts": 'class MailService extends Letters<O> {}\nregister("MailService", MailService);',
    "src/home/p.ts": `class P {
  onLoad() {
    this.on(GameEvent.LOGINED, this.draw);
    EventMgr.addEventListener(GameEvent.LOGINED, ({ params }) => this.show(params), this);
    this.on(GameEvent.ROLE_DATA, this.draw);
    this.on(GameEvent.ROLE_DATA, this.draw);
    this.on(GameEvent.ROLE_DATA, this.show, {});
  }
}
class Q {
  onLoad() {
    this.on(GameEvent.ROLE_DATA, this.show);
  }
}`,
    "src/home/r.ts": "this.list1.itemRenderer = this.list2.itemRenderer = GListDataRender;",
  };
  // The order follows the kinds of fault rather than the files, so src/shop/b.ts comes after
  // src/home/p.ts.
  expect(sourceFaults(new Map(Object.entries(files))).map(({ message }) => message)).toEqual([
    'src/kit/lists/d.ts: "SkillTipsView" is registered by src/shop/c.ts as well',
    'src/home/l.ts: declares the class "M" without registering it',
    'src/home/n.ts: registers the service "GiftService", which never starts: add it to src/declarations/serviceNames.ts',
    "src/home/p.ts: listens to GameEvent.LOGINED twice, but only the last listener is called: use one listener, or pass an owner of its own, like on(event, handler, {})",
    'src/shop/b.ts: shows "Shop/SellView" with the layout of "Shop/ShopView"',
    "src/home/r.ts: fills the cells of a list with GListDataRender, which knows no layout: make the class of the cell with plainCell<typeof Row>()",
    'src/kit/e.ts: imports "../shell/f.ts" from another folder: write the path from the root, like "#kit/List.ts"',
    'src/kit/e.ts: imports "#server/main.ts", which is not part of the game',
    'src/kit/h.ts: imports "../home/h.ts" from another folder: write the path from the root, like "#kit/List.ts"',
    'src/kit/h.ts: imports "../shop/j.ts" from another folder: write the path from the root, like "#kit/List.ts"',
    "src/kit/k.ts: has an import inside a type, which the linter cannot check: import the type at the top of the file",
  ]);
});

test("Texts, red dots, pictures and windows that are named but do not exist are reported", () => {
  // Among the commands, only GoneView and LateView are faults: "way:5" is no window command, and
  // ShopView is registered in the fine source, which counts for all files and tables.
  const known = {
    texts: new Set([5, 781, 20_432]),
    redDots: new Set(["M_BTN_BAG", "V_RANK_1", "SHARE_REWARD"]),
    pictures: new Set(["event_11_png", "stage_1_png", "ui://common/newMark"]),
    icons: ["event_11_png", "event_12_png"],
    commands: [
      ["taskType", "view:ShopView,4"],
      ["taskType", "view:GoneView"],
      ["taskType", "way:5"],
      ["newguide", "closeUI://LateView"],
    ] as const,
    steps: [],
    components: new Map(),
  };
  // Nothing here may be reported. The keys 7 and 8 of titles are skipped since a colon follows
  // them, 404 is a second argument, and 660 + camp cannot be resolved. "V_RANK" passes as the
  // beginning of "V_RANK_1", and the stage picture becomes the pattern stage_.*_png. ArenaMainView
  // is known through WindowType.ArenaView, so a member and its window can have different names.
  const fine = `
    register(WindowType.ArenaView, ArenaView);
    registerPacks<Row>("ShopView", 5);
    const title = 5;
    const titles: Titles = { 7: 5, 8: 781 };
    const buttons = { width: 90, text: 5 };
    lang(titles[kind]!) + lang(buttons.text);
    lang(title, 404) + lang(star >= 6 ? 781 : 20_432) + lang(660 + camp) + lang(row.text);
    RedMgr.register("SHARE_REWARD", dot, this);
    RedMgr.updateValue(\`V_RANK_\${place}\`, true);
    const prefix = "V_RANK";
    FairyGUI.open(["ArenaMainView", 5]);
    FairyGUI.close(name);
    openScreen(WindowType.ArenaView);
    const icons = [{ icon: "event_11_png", click: "view:ShopView,2" }, { icon: \`stage_\${stage}_png\` }];
    const isNew = mark === "old_png" || mark === "ui://common/newMark";
    // As "view:GoneView" with "gone_png".`;
  // The id 8 is reported twice: titles.young reads that one member, and titles[age] tries both 5
  // and 8, since the index is unknown. "V_RANK", fine as a prefix above, is a fault after
  // "redot:", where a complete key is needed. LetersView is found through the constant that holds
  // it.
  const wrong = `
    const title = 6;
    const titles = { old: 5, young: 8 };
    lang(title);
    lang(isNew ? 781 : 20_433, 5);
    lang(isOld ? titles.old : titles.young);
    lang(titles[age]);
    classIfLoaded("RedMgr")?.updateValue("SHARE_REWRD", true);
    this.setTabData(1, { redot: "V_RANK" });
    const dot = "M_BTN_BAGS";
    FairyGUI.open("ShopVeiw");
    const letters = "LetersView";
    FairyGUI.open([letters, 5]);
    openScreen(WindowType.LostView, 5);
    const icons = [{ icon: "evnt_11_png", click: "view:DairyView" }, { icon: \`sage_\${stage}_png\` }];
    mark.url = "ui://common/newMrak";`;
  const faults = nameFaults(known, Object.entries({ "src/a.ts": fine, "src/b.ts": wrong }));
  // An id is printed as the source writes it, hence 20_433, although underscores are removed for
  // the lookup.
  expect(faults.map(({ message }) => message)).toEqual([
    "src/b.ts: there is no text with the id 6",
    "src/b.ts: there is no text with the id 20_433",
    "src/b.ts: there is no text with the id 8",
    "src/b.ts: there is no text with the id 8",
    'src/b.ts: there is no red dot "SHARE_REWRD" in src/services/redDots/redDotTree.ts',
    'src/b.ts: there is no red dot "V_RANK" in src/services/redDots/redDotTree.ts',
    'src/b.ts: there is no red dot "M_BTN_BAGS" in src/services/redDots/redDotTree.ts',
    'src/b.ts: there is no picture "evnt_11_png": draw it in assets/media/ or in a UI package',
    'src/b.ts: there is no picture "sage_${stage}_png": draw it in assets/media/ or in a UI package',
    'src/b.ts: there is no picture "ui://common/newMrak": draw it in assets/media/ or in a UI package',
    'the tables of icons: there is no picture "event_12_png": draw it in assets/media/ or in a UI package',
    'src/b.ts: there is no window "ShopVeiw": create its class, and register("ShopVeiw", …) below it',
    'src/b.ts: there is no window "LetersView": create its class, and register("LetersView", …) below it',
    'src/b.ts: there is no window "LostView": create its class, and register("LostView", …) below it',
    'src/b.ts: there is no window "DairyView": create its class, and register("DairyView", …) below it',
    'the table "taskType": there is no window "GoneView": create its class, and register("GoneView", …) below it',
    'the table "newguide": there is no window "LateView": create its class, and register("LateView", …) below it',
  ]);
});

test("Tutorial steps that point at missing controls are reported", () => {
  const child = (name: string, more: object) => ({ name, box: [0, 0, 0, 0], ...more });
  // The part "map" and the list "ways" lead on to City/Map and City/Way, where names are checked
  // exactly. "houses" is a holder with unknown content: below it, a name passes if some component
  // has it.
  const components = new Map<string, any>([
    [
      "City/CityView",
      {
        children: [
          child("map", { kind: "part", src: "City/Map" }),
          child("ways", { kind: "list", item: "City/Way" }),
        ],
      },
    ],
    ["City/Map", { children: [child("houses", { kind: "holder" })] }],
    ["City/Way", { children: [child("btn", { kind: "part", src: "common/GoldButton" })] }],
  ]);
  // CityView names no layout itself, so the check must climb to CityBase to find one. The text
  // "view:MailView" is what makes step 4 valid.
  const view = `import type { CityView as layout } from "#assets/ui/City/views.ts";
    abstract class CityBase extends fromLayout<\n typeof layout, GameWindow>(GameWindow) {}
    export class CityView extends CityBase {
    ways = ["view:MailView"];\n}`;
  const step = (id: number, finger: Step["finger"], fingerFather: string[] = []): Step => ({
    id,
    ui: "CityView",
    finger,
    fingerFather,
    extra_des: "信2",
  });
  // Step 3 goes through "ways" and item 0 to "btn" in City/Way, where step 7 finds no "button".
  // Steps 2 and 9 go below the holder: "btn" exists in some component, "bth" in none. In steps 4,
  // 5 and 8 the third entry is a command, so only "ways" is looked up in the layout.
  const steps = [
    step(1, "houses", ["map"]),
    step(2, "btn", ["map", "houses"]),
    step(3, ["ways", 0, "btn"]),
    step(4, ["ways", 0, "view:MailView"]),
    step(5, ["ways", 0, "view:ShopView"]),
    step(6, "house", ["map"]),
    step(7, ["ways", 0, "button"]),
    step(8, ["ways", 0, "view:BagView"]),
    step(9, "bth", ["map", "houses"]),
  ];
  // The activity table vouches for step 5 once ",4" is cut off. A command in newguide does not
  // count, since a lesson cannot prove its own entry, so step 8 fails.
  const commands = [
    ["activity", "view:ShopView,4"],
    ["newguide", "view:BagView"],
  ] as const;
  const faults = lessonFaults({ steps, components, commands }, [["src/city.ts", view]]);
  expect(faults.map(({ message }) => message)).toEqual([
    'assets/tables/tutorial: step 6 ("信") points at "house", which CityView does not have: take the name from its layout',
    'assets/tables/tutorial: step 7 ("信") points at "button", which CityView does not have: take the name from its layout',
    'assets/tables/tutorial: step 8 ("信") points at "view:BagView", but nothing in src/city.ts leads there',
    'assets/tables/tutorial: step 9 ("信") points at "bth", which CityView does not have: take the name from its layout',
  ]);
});

test("Requests are reported if they have no answer, two answers, or only one side that marks them as a question", () => {
  const server = `inform(HP_proto.code.DIARY_C, () => 0);\nanswer(GIFT_C, () => 0);\ninform(NetConst.SEEN, () => 0);\nanswer(GIFT_C, () => 1);`;
  // The outer question(…) counts for done(…), so SEEN agrees with inform. For GIFT_C, drop(…)
  // agrees with answer and this.question(…) does not. Since on(…) sends nothing, MAIL_NOTIFY needs
  // no answer.
  const client = `const diary = record(code.DIARY_C);
    const seen = question(done(NetConst.SEEN));
    const gift = drop(code.GIFT_C);
    this.question(code.GIFT_C, {});
    this.rpc(code.LOST_C, {});
    this.on(code.MAIL_NOTIFY, this.draw);`;
  // Unanswered requests come first, then double answers, then disagreements. LOST_C appears once,
  // because the comparison skips a request that the server does not name.
  expect(
    requestFaults([["src/a.ts", client]], [["server/a.ts", server]]).map(({ message }) => message),
  ).toEqual([
    "src/a.ts: sends LOST_C: add its answer(…) or inform(…) to server/",
    "server/a.ts: answers GIFT_C, which already has an answer",
    "src/a.ts: the server answers DIARY_C with inform(…): mark the request as a question(…)",
    "src/a.ts: GIFT_C is a question here: let the server answer it with inform(…) instead of answer(…)",
  ]);
});

test("Exports are reported if nothing uses them, or only their own file", () => {
  // The mention of "one" in src/b.ts is in a comment and does not count. Four occurs only inside
  // its own class, whose body is cut out before the search, so nothing uses it. The folder
  // src/schema/ spares "five", and "seven" is spared because src/kit/e.ts imports its whole
  // module: "./d.ts" resolves to src/kit/d.ts.
  const files = {
    "src/a.ts": "export const one = 1;\nexport const two = one;\nexport type Three = 3;\nlet three: Three;",
    "src/b.ts":
      "import { two } from './a.ts';\n/** Not one. */\nexport class Four {\n  static it = new Four();\n}",
    "src/schema/c.ts": "export const five = 5;\nlet six = five;",
    "src/kit/d.ts": "export const seven = 7;",
    "src/kit/e.ts": 'import * as d from "./d.ts";',
  };
  expect(idleExports(Object.entries(files)).map(({ message }) => message)).toEqual([
    'src/a.ts: only this file uses "one": it needs no "export"',
    'src/a.ts: only this file uses "Three": it needs no "export"',
    'src/b.ts: nothing uses "Four": use it or remove it',
  ]);
});
