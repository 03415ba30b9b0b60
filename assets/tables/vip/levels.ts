/** The requirements and rewards of a VIP level. The list begins with the first level. */
interface Level {
  /** In yuan: the total payments that it requires. */
  paid: number;
  /** The price of its gift in gold bars, and the contents of the gift. Gold bars come in addition. */
  price: number;
  gift: string;
  /** The text in the list. */
  text: string;
}

const level = (paid: number, price: number, gift: string, text: string): Level => ({
  paid,
  price,
  gift,
  text,
});

const [contracts, better, aces, stars] = [20_004, 20_005, 20_009, 2065].map(
  (item) => (count: number) => `30000_${item}_${count}`,
) as [Count, Count, Count, Count];
type Count = (count: number) => string;
const choice = (box: number) => `30000_${box}_1`;
const diamonds = (count: number) => `10000_1002_${count}`;

export const levels: readonly Level[] = [
  level(6, 60, `${contracts(5)},${diamonds(50_000)}`, "双倍战斗速度"),
  level(30, 100, `${contracts(10)},${diamonds(100_000)}`, "更长的挂机收益"),
  level(98, 200, `${choice(22_208)},${diamonds(150_000)}`, "四星英雄自选"),
  level(198, 300, `${contracts(20)},${stars(10)}`, "更大的英雄背包"),
  level(328, 500, `${better(5)},${stars(20)}`, "副本免费次数提升"),
  level(648, 680, `${contracts(40)},${diamonds(500_000)}`, "快速决战次数提升"),
  level(1000, 980, `${choice(22_212)},${diamonds(500_000)}`, "五星英雄自选"),
  level(2000, 1280, `${better(12)},${stars(40)}`, "实训基地次数提升"),
  level(3000, 1680, `${aces(10)},${diamonds(1_000_000)}`, "王牌合约礼包"),
  level(5000, 1980, `${choice(22_212)},${stars(60)}`, "副本免费次数再提升"),
  level(8000, 2480, `${better(25)},${stars(80)}`, "更多购买次数"),
  level(12_000, 2980, `${aces(20)},${stars(100)}`, "快速决战次数再提升"),
  level(18_000, 3680, `${choice(22_224)},${stars(120)}`, "王牌英雄自选"),
  level(26_000, 4680, `${aces(40)},${stars(160)}`, "海量王牌合约"),
  level(40_000, 5880, `${choice(22_228)},${stars(200)}`, "传奇英雄自选"),
];
