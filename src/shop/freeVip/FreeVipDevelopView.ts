/*
 * Shows the state of the free VIP and lets the player raise it by one step or as far as possible.
 * The buttons check the level and the stars and then leave the rest to the service; its success
 * event brings the control back to fill, which reads everything anew. The layout is computed from
 * the bottom up, because the number of privileges changes with the level.
 */
import type {
  FreeVipAttribute,
  FreeVipDevelopView as layout,
  FreeVipPrivilege as privilegeLayout,
} from "#assets/ui/FreeVipDevelop/FreeVipDevelopView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import type { Bonus } from "#services/attributes/bonuses.ts";
import { BagService } from "#services/items/BagService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FreeVipDevelopService, Raise } from "./FreeVipDevelopService.ts";
import { type Privilege, privilegesOn } from "./freePrivileges.ts";

const help = 19;
/** The highest position of the badge, its height, and its largest scale. */
const badge = { top: 96, height: 244, most: 1.2 };

const FreeVipDevelopPrivilegeItemRender = plainCell<typeof privilegeLayout>()((
  { label, now, next, isPercentage, isNew, isMax }: Privilege,
  index,
) => {
  // Both a missing value and 0 become a dash. A 5 becomes "+5", or "+5%" for percentages.
  const worth = (value: number | undefined) => (value ? `+${value}${isPercentage ? "%" : ""}` : "-");
  return {
    decTxt: label,
    curTxt: worth(now),
    nextTxt: worth(next),
    "@isNew": Number(isNew),
    "@isBg": Number(index % 2 === 0),
    "@isMax": Number(isMax),
  };
});

/**
 * With attrAbs 1 the value is shown as it is; otherwise it is in tenths of a percent, so 125
 * becomes "+12.5%".
 */
const FreeVipDevelopAttrItemRender = plainCell<typeof FreeVipAttribute>()(
  ({ attrType, attrAbs, attrValue }: Bonus) => ({
    attrNameTxt: `${AttributeIdType.getAttrNameById2(attrType)}:`,
    attrTxt: attrAbs === 1 ? `+${attrValue}` : `+${attrValue / 10}%`,
  }),
);

/** The window of the free VIP, with the present level, its privileges, and the progress to the next one. */
export class FreeVipDevelopView extends windowOf<typeof layout, "mcGraph" | "costLabel">(
  "FreeVipDevelop/FreeVipDevelopView",
  "FULL",
) {
  mcGraph = onChild(DBGraphRender);
  costLabel = onChild(MoneyCostLabel);
  private readonly service = FreeVipDevelopService.instance;

  override onInit(): void {
    super.onInit();
    this.privilegeList.itemRenderer = FreeVipDevelopPrivilegeItemRender;
    this.attrList.itemRenderer = FreeVipDevelopAttrItemRender;
  }

  override onLoad(): void {
    this.mcGraph.load("ui_tequan_huizhang");
    this.mcGraph.setAction("VIPdaiji", 0);
    this.addClickListener(this.btnUp, () => this.climb(Raise.step));
    this.addClickListener(this.btnOnerKeyUp, () => this.climb(Raise.all));
    this.addClickListener(this.btnTips, () => openScreen(WindowType.HelpTipsView, help));
    this.on(GameEvent.FREE_VIP_UP_SUCCESS, this.fill);
    // Noted before listening, so that the first change is measured from the power at opening and
    // not from an older value.
    this.service.notePower();
    this.on(GameEvent.playerDataResult, () => this.service.powerChanged());
    this.whenOver(() => this.mcGraph.unload());
    this.fill();
  }

  override addRed(): void {
    RedMgr.register("M_FREE_VIP", this.btnOnerKeyUp, this);
  }

  /** The bonuses of the heroes may have changed. */
  override onHide(): void {
    EventMgr.dispatch(GameEvent.Update_All_Card_Data);
  }

  private fill(): void {
    const { service } = this;
    const { level = 0, exp = 0 } = MyData.user.json.poorVIP ?? {};
    const row = service.rowOf(level);
    service.updateFreeVipRed();
    // A level without a table row leaves nothing to show, so the window closes.
    if (!row) return this.close();
    this.vipTxt.text = String(level);
    this.pages.isMax = service.checkIsMaxFreeLevel() ? "yes" : "no";
    // The goal is the vipExp of the next level: 30 experience towards 100 fills 30 of 100. The
    // highest level has no next row, so its own vipExp serves as both value and maximum, and the
    // bar is full.
    const max = service.rowOf(level + 1)?.vipExp;
    Object.assign(this.expPro, { value: max ? exp : row.vipExp, max: max ?? row.vipExp });
    const { type, itemID, count } = readEntry(row.cost);
    this.costLabel.setItemData([type, itemID, count]);
    this.privilegeList.data = privilegesOn(level);
    // Has to follow the new privileges, because the height of their list decides all other
    // positions.
    this.arrange();
    this.attrList.data = service.freeVipAttrs;
    this.attrHint.visible = !service.freeVipAttrs.length;
  }

  override onResize(): void {
    super.onResize();
    // A change of size may come before the window is on the stage; fill arranges it later.
    if (this.stage) this.arrange();
  }

  /**
   * Arranges the page for the level's one to six privileges. They are placed above the bonuses of the heroes, and the
   * badge fills the rest.
   */
  private arrange(): void {
    const { privilegeList: list, expPro, vipTxt, mcGraph } = this;
    // The list takes its final height first. From there each part is placed by the one below it,
    // so the order of these lines must stay.
    list.resizeToFit();
    list.y = this.attributesTitle.y - list.height - 14;
    this.nowHint.y = this.nextHint.y = list.y - 44;
    this.rightsTitle.y = list.y - 48;
    expPro.y = this.rightsTitle.y - expPro.height - 22;
    const room = expPro.y - badge.top;
    // Leaves 20 free and never exceeds 1.2. With the bar at y 340 the room is 244, which gives a
    // scale of 224 / 244, about 0.92, and a centre at 96 + 122 = 218. A room of 400 would give
    // 1.56 and is held at 1.2.
    const scale = Math.min(badge.most, (room - 20) / badge.height);
    mcGraph.ui.y = badge.top + room / 2;
    mcGraph.setScale(scale);
    vipTxt.y = mcGraph.ui.y - vipTxt.height / 2;
    // The number grows with the badge and has its natural size at a badge scale of 0.6; at 1.2 it
    // is doubled.
    vipTxt.setScale(scale / 0.6);
  }

  private climb(mode: Raise): void {
    const { service } = this;
    // Checked first, so that the highest level gets its own message instead of a question about
    // stars.
    if (service.checkIsMaxFreeLevel()) return TipsViewSystem.show(lang(212));
    const { itemID, count } = readEntry(service.rowOf(service.level)!.cost);
    // Both buttons need the cost of one step only. The mode decides later how far the raise goes.
    if (BagService.instance.checkEnough(itemID, count, true)) service.upLevel(mode);
  }
}
register("FreeVipDevelopView", FreeVipDevelopView);
