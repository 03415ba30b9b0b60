/*
 * Hands costOnce a strong player and rows about hiring heroes, sweeping a won stage, buying and
 * claiming a star reward. Three rows start from the same hiring view, and the others open their
 * own. The sweep row yields its button only once countTxt has a text.
 */
import { costOnce } from "./costOnce.ts";

/**
 * A page with arguments is an array in source text, while a page without them, like the one below,
 * is just a quoted name.
 */
const stage = `["SuperCopyInfoView", { id: 1001, diff: 0 }]`;
const camp = `"SuperBossBuyView"`;
const inCamp = (control: string) => ["SuperBossBuyView", `window.${control}`] as const;

/** A player could win this stage with hired heroes. The test simply sets it as won. */
const words = ["vip_7", "stage_170", "addCard_10510_6_80_6", "superBoss_3"];

costOnce({ account: "raider", words }, [
  ["GW_CLIENT_SUPERBOSS_HIRE_REFRESH", camp, inCamp("refreshBtn")],
  ["GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT", camp, inCamp("buyList.cellAt(0)"), inCamp("chooseBtn")],
  ["GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT", camp, inCamp("herosList.cellAt(0)?.child('deedBtn')")],
  [
    "GW_CLIENT_SUPERBOSS_STAGE_SWEEP",
    stage,
    ["SuperCopyInfoView", "window.countTxt.text && window.battleBtn"],
  ],
  ["GW_CLIENT_SUPERBOSS_BUY", `"SuperBossResetCopyView"`, ["SuperBossResetCopyView", "window.btnConfirm"]],
  ["GW_CLIENT_SUPERBOSS_BUY", `"SuperBossBuyPowerView"`, ["SuperBossBuyPowerView", "window.buyBtn.ui"]],
  [
    "GW_CLIENT_SUPERBOSS_TOTAL_STAR_REWARD",
    `"SuperBossRewardView"`,
    ["SuperBossRewardView", "window.rewardList.cellAt(0)?.child('getBtn')"],
  ],
]);
