import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { NetConst } from "../older/NetConst.ts";
import { listen } from "./listen.ts";

const [changed, gone] = [2, 3];

/** Handles pushes of the older message set. A push can be read only after its fields were loaded. */
export function listenToOlderPushes(): void {
  listen(NetConst.CL_NEW_DAY, () => {
    const { user } = MyData;
    if (user) {
      user.loginDays++;
      // The assistant has a new chest. The server does not send this.
      user.jsonExt.secretaryReward = 0;
    }
    EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  });
  // The push does not say which items have changed.
  listen(NetConst.CL_ITEM_UPDATE, () => EventMgr.dispatch(GameEvent.updateItems, []));
  listen(NetConst.CL_CARD_UPDATE, ({ m_vecCards }) =>
    serviceIfLoaded("NewCardService")?.takeAdditions(m_vecCards),
  );
  listen(NetConst.CL_RED_BAG_CREATE, ({ m_structRedBag }) =>
    classIfLoaded("RedPData")?.upMyRed(m_structRedBag),
  );
  listen(NetConst.CL_RED_BAG_NOTICE, (record) => classIfLoaded("RedPData")?.upRecordList(record));
  listen(NetConst.CL_BULLION_CREATE, ({ m_structRedBag }) =>
    classIfLoaded("RedOPData")?.upMyRed(m_structRedBag),
  );
  listen(NetConst.CL_BULLION_NOTICE, (record) => classIfLoaded("RedOPData")?.upRecordList(record));
  listen(NetConst.CL_UPDATE_BL_EQUIPMENT, ({ m_vecUpdateInfo }) => {
    const weapons = classIfLoaded("BloodWeaponData");
    for (const update of m_vecUpdateInfo) {
      if (update.m_nOpt === changed) weapons?.updateBloodEquip(update);
      if (update.m_nOpt === gone) weapons?.deleteBloodEquip(update);
    }
    EventMgr.dispatch(GameEvent.BLOOD_WEAPON_UPDATE);
  });
}
