import { component, loader, part } from "#kit/layout/layout.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

export const GuildWarTabs = tabStrip(["争夺", "排行", "战报"], { tabWidth: 150 });
export const GuildWarFrame = tabbedFrame("GuildWar/GuildWarTabs", 3, "guildWar");

/** The battle. "viewStack" creates a page anew whenever the player chooses its tab. */
export const GuildWarMainView = component({
  size: [640, 1136],
  controllers: { page: ["map", "ranking", "log"] },
  children: {
    frame: part("GuildWar/GuildWarFrame", [0, 0, 640, 1136], { inside: { title: { text: "军团战" } } }),
    viewStack: loader([0, 0, 640, 950], { sizing: "stretch", stick: "height" }),
  },
});
