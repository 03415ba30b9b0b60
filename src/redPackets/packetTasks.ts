import type { PacketTaskRow } from "#assets/tables/redPackets.ts";
import { register } from "#declarations/classes.ts";
import { PacketTarget } from "#declarations/redPackets.ts";
import { system } from "#engine/device.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const { recharge, level, power } = PacketTarget;

/** The kinds of goals that the player is shown. Apple's phones sell nothing here. */
export const shownGoals = (): PacketTarget[] =>
  system() === "iOS" ? [level, power] : [recharge, level, power];

/** What the packets of a family are given for. */
class PacketTasks {
  private lists?: readonly PacketTaskRow[][];

  constructor(private readonly table: "redpackageTask" | "redpackageTask1") {}

  /** A list for each kind of goal. */
  getTaskList(): readonly PacketTaskRow[][] {
    const rows = JsonTableMgr.getList(this.table) ?? [];
    return (this.lists ??= [recharge, level, power].map((kind) => rows.filter(({ type }) => type === kind)));
  }
}

export const RedPackageConfig = new PacketTasks("redpackageTask");
register("RedPackageConfig", RedPackageConfig as never);

export const RedOverseaPackageConfig = new PacketTasks("redpackageTask1");
register("RedOverseaPackageConfig", RedOverseaPackageConfig as never);
