import type { PacketTaskRow } from "#assets/tables/redPackets.ts";
import { register } from "#declarations/classes.ts";
import { PacketTarget } from "#declarations/redPackets.ts";
import { system } from "#engine/device.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const { recharge, level, power } = PacketTarget;

/** The kinds of tasks that are shown. On Apple's devices, tasks about payments are left out. */
export const shownGoals = (): PacketTarget[] =>
  system() === "iOS" ? [level, power] : [recharge, level, power];

/** The tasks that give packets. */
class PacketTasks {
  private lists?: readonly PacketTaskRow[][];

  constructor(private readonly table: "redpackageTask" | "redpackageTask1") {}

  /** Returns a list of tasks for each kind. */
  getTaskList(): readonly PacketTaskRow[][] {
    const rows = JsonTableMgr.getList(this.table) ?? [];
    return (this.lists ??= [recharge, level, power].map((kind) => rows.filter(({ type }) => type === kind)));
  }
}

export const RedPackageConfig = new PacketTasks("redpackageTask");
register("RedPackageConfig", RedPackageConfig as never);

export const RedOverseaPackageConfig = new PacketTasks("redpackageTask1");
register("RedOverseaPackageConfig", RedOverseaPackageConfig as never);
