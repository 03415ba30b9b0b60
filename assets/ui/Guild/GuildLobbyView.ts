/*
 * Lays out the guild's headquarters as five pages that fill the same rectangle, with the page
 * controller showing one at a time. The pages are built elsewhere and named by path strings; their
 * imports serve only for type checking.
 */
import { column } from "#kit/layout/boxes.ts";
import { component, part } from "#kit/layout/layout.ts";
import { rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { ActivityPage } from "./activity.ts";
import type { GuildsPage, HomePage, LogPage, ManagePage } from "./headquarters.ts";

export const LobbyTabs = tabStrip(["活跃", "成员", "日志", "军团榜", "管理"], { tabWidth: 116 });
/**
 * The count of 5 has to agree with the names in LobbyTabs, which stand in the order of the
 * controller's pages. The second tab, for the members, goes with the page called home.
 */
export const LobbyFrame = tabbedFrame("Guild/LobbyTabs", 5, "guild");

/**
 * Takes the upper of two boxes: what is left of the room after a strip of 62 at the foot and a gap
 * of 6, so 68 less than its height.
 */
const [page] = column(rooms.whole, ["*", 62], 6);
const high = { stick: "height" } as const;

/** The headquarters of the player's guild. */
export const GuildLobbyView = component({
  size: [640, 1136],
  controllers: { page: ["activity", "home", "log", "guilds", "manage"] },
  children: {
    frame: part("Guild/LobbyFrame", [0, 0, 640, 1136], { inside: { title: { text: "军团总部" } } }),
    activityPage: part<typeof ActivityPage>("Guild/ActivityPage", page!, high),
    homePage: part<typeof HomePage>("Guild/HomePage", page!, high),
    logPage: part<typeof LogPage>("Guild/LogPage", page!, high),
    guildsPage: part<typeof GuildsPage>("Guild/GuildsPage", page!, high),
    managePage: part<typeof ManagePage>("Guild/ManagePage", page!, high),
  },
  show: {
    activityPage: { page: ["activity"] },
    homePage: { page: ["home"] },
    logPage: { page: ["log"] },
    guildsPage: { page: ["guilds"] },
    managePage: { page: ["manage"] },
  },
});
