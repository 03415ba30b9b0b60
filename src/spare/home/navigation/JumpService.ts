import { ConfigType } from "#declarations/ConfigType.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** Tells what a place still requires. `UIUtils.openView` opens the place. */
export class JumpService extends BaseService {
  jump(id: number | string): void {
    const row = JsonTableMgr.getByKey(ConfigType.Jump, id);
    if (row) OpenService.instance.checkOpen(row.open_id, true);
  }
}
