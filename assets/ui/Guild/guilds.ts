/*
 * Lays out a guild in three forms: a card with a progress bar, a list row with a button to apply,
 * and a wider list row with a rank. The two rows spread the same `guildRow`, which places the
 * shared parts from the row's width, and then add their own children on the right. Other layouts
 * refer to these components by path strings such as "Guild/GuildCard", so renaming an export means
 * changing those strings too.
 */
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** Descriptions of guilds for windows and lists. */

const quiet = "#9fb4d6";
/**
 * `as const` keeps "middle" a literal type; as a plain object the field would widen to `string`
 * when it is spread into the options of a text.
 */
const label = { size: "label", color: quiet, valign: "middle" } as const;

/** The player's own guild, for `GuildCard`. */
export const GuildCard = component({
  size: [544, 128],
  passive: true,
  children: {
    card: image("common/card", [0, 0, 544, 128], { stick: "width" }),
    iconTypeLoader: loader([14, 12, 100, 100]),
    guild_name: text([130, 10, 216, 40], { ...strong, size: "heading", fit: "shrink" }),
    lv: text([430, 10, 96, 40], {
      ...strong,
      size: "heading",
      color: "#ffd36a",
      align: "right",
      stick: "right",
    }),
    peopleSign: image("Guild/people", [130, 48, 28, 28]),
    guild_people: text([164, 46, 110, 32], label),
    activitySign: image("Guild/activity", [284, 48, 28, 28]),
    guild_hy: text([318, 46, 110, 32], label),
    progressBar: part<typeof GoldBar>("common/GoldBar", [130, 84, 396, 26], { stick: "width" }),
  },
});

/** A guild in a list. The buttons stand on the right. */
const guildRow = (width: number) => ({
  card: image("common/card", [0, 0, width, 104]),
  iconTypeLoader: loader([14, 10, 80, 80]),
  guildName: text([108, 12, width - 260, 40], { ...strong, size: "heading", fit: "shrink" }),
  peopleSign: image("Guild/people", [108, 54, 28, 28]),
  memberNum: text([142, 52, 90, 32], label),
});

/**
 * Ends at 404 + 126 = 530, which leaves 14 of the 544 wide row. The name from `guildRow(544)` ends
 * at 108 + 284 = 392, so 12 remain between the two.
 */
const action: Box = [404, 18, 126, 64];

/**
 * The placeholder in `joinLv` is named `level`, and whatever fills the text has to use that name.
 */
export const GuildListItemRender = component({
  size: [544, 104],
  children: {
    ...guildRow(544),
    joinLv: text([226, 52, 170, 32], { ...label, text: "{level}级可加入", variables: true }),
    btnApply: button("common/BlueButton", action, { inside: { title: { size: "heading" } } }),
  },
});

/**
 * As wide as the list in `GuildsPage`, which names this component as its item.
 */
export const GuildListItemRender2 = component({
  size: [604, 104],
  children: {
    ...guildRow(604),
    rank: text([250, 52, 160, 32], { ...label, text: "第{rank}名", variables: true }),
    memberLv: text([440, 0, 146, 100], { ...strong, size: "button", color: "#ffd36a", align: "right" }),
  },
});
