import { component, image, list, part, text } from "#kit/layout/layout.ts";
import { packItem } from "../ActivityWonderfulView/packs.ts";
import type { BluePriceButton } from "../common/buttons.ts";
import { strong } from "../common/looks.ts";
import { headFoot, listBelowHead, offerHead } from "../common/offerHead.ts";

const [width, height] = [196, 226];

/** An offer that is paid with the tokens of the boss challenge. */
export const ChallengeOffer = component({
  size: [width, height],
  controllers: { stock: ["left", "gone"] },
  children: {
    card: image("common/card", [0, 0, width, height]),
    item: part("common/ItemCell", [46, 14, 104, 104]),
    leftTxt: text([8, 120, width - 16, 30], { ...strong, size: "label", color: "#b9cbe8", align: "center" }),
    btnBuy: part<typeof BluePriceButton>("common/BluePriceButton", [18, 152, width - 36, 62]),
  },
  pages: { stock: { gone: { item: { alpha: 0.5 }, leftTxt: { alpha: 0.6 } } } },
});

/** The shop of the boss challenge. It accepts the tokens of the present stage. */
export const ActivChallengeShop = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("ui://ActivityGroup/exchangeBanner", "兑换商店", "首领留下的挑战令，\n都能换成宝贝"),
    listExchange: list([18, headFoot, 604, 716], {
      item: "ActivityGroup/ChallengeOffer",
      flow: "grid",
      columns: 3,
      gap: [8, 8],
      margin: [0, 2, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});

/** Packs with tokens and with goods that strengthen heroes for the bosses. */
export const ChallengePack = packItem("剩余：{count=0}", "已购买");
export const ActivChallengeGift = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("ui://ActivityGroup/giftBanner", "挑战礼包", "粮草先行，首领见了也发愁"),
    itemList: listBelowHead("ActivityGroup/ChallengePack"),
  },
});
