import type { PacketTaskRow } from "#assets/tables/redPackets.ts";
import { register } from "#declarations/classes.ts";
import { PacketTarget } from "#declarations/redPackets.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** What the packets of a family are given for. */
class PacketTasks {
  private lists?: readonly PacketTaskRow[][];

  constructor(private readonly table: "redpackageTask" | "redpackageTask1") {}

  /** A list for each kind of goal. */
  getTaskList(): readonly PacketTaskRow[][] {
    const kinds = [PacketTarget.recharge, PacketTarget.level, PacketTarget.power];
    const rows = JsonTableMgr.getList(this.table) ?? [];
    return (this.lists ??= kinds.map((kind) => rows.filter(({ type }) => type === kind)));
  }
}

export const RedPackageConfig = new PacketTasks("redpackageTask");
register("RedPackageConfig", RedPackageConfig as never);

export const RedOverseaPackageConfig = new PacketTasks("redpackageTask1");
register("RedOverseaPackageConfig", RedOverseaPackageConfig as never);
