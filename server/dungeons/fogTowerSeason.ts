import { constant } from "#assets/tables/common.ts";
import { textOf } from "#assets/tables/item.ts";
import { pay } from "#assets/tables/pay.ts";
import { shadiaolv } from "#assets/tables/shadiaolv.ts";
import { shadiaomap } from "#assets/tables/shadiaomap.ts";
import { shadiaorefresh } from "#assets/tables/shadiaorefresh.ts";
import { shadiaotask } from "#assets/tables/shadiaotask.ts";
import { FogTowerType as Operation } from "#declarations/boards.ts";
import { endOfWeek } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { PayConst, RightConst } from "#declarations/shops.ts";
import type { Find } from "#dungeons/fogTower/records.ts";
import { Const_proto } from "#schema/schema.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { contentsOf, give, show, take, together } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { sell } from "#server/shop/payments.ts";
import { salutation, sendMail } from "#server/social/mail.ts";
import { createGoodsArr } from "#services/items/rewards.ts";
import { enterFloor, mazeOf, onOperation, onSeasonEnd, seasonOf, tellMaze } from "./fogTowerMaze.ts";

/**
 * Everything in the fog tower that lasts longer than a floor: the levels of the season, the way back to earlier
 * floors, and the books.
 */

// The advanced pass

const hasPass = ({ json }: Player): boolean => (json.rightMap?.[RightConst.SHA_DIAO]?.endTime ?? 0) > now();

sell(PayConst.SHA_DIAO, {
  price: pay.rows.find(({ id }) => id === PayConst.SHA_DIAO)!.rmb / 100,
  left: (player) => Number(!hasPass(player)),
  deliver({ json }) {
    // It is valid for the season in which it was bought.
    (json.rightMap ??= {})[RightConst.SHA_DIAO] = { endTime: endOfWeek(now()) };
  },
});

// Levels

const [normal, advanced] = [1, 2];

/** Returns the drop of a reward like "5,1" (level and kind). Refuses the request if the player can't claim it. */
function rewardOf(player: Player, key: string): number {
  const { score, scoreReward } = mazeOf(player);
  const row = shadiaolv.rows.find(({ lv }) => key === `${lv},${normal}` || key === `${lv},${advanced}`);
  if (!row || scoreReward.includes(key)) refuse(ReturnCode.alreadyTaken);
  const isAdvanced = key.endsWith(`,${advanced}`);
  if (row.exp > score || (isAdvanced && !hasPass(player))) refuse(ReturnCode.notYet);
  return isAdvanced ? row.drop2 : row.drop1;
}

onOperation(Operation.REWARD_SCORE, (player, position) => {
  const keys = [...new Set(position.split("|"))];
  const goods = keys.flatMap((key) => contentsOf(rewardOf(player, key)));
  mazeOf(player).scoreReward.push(...keys);
  // The claimed rewards are only contained in the whole record.
  tellMaze(player);
  show(player, give(player, goods));
});

/** Sends unclaimed rewards of levels and tasks, and the yield of mines, by mail. */
onSeasonEnd((player, { season, score, scoreReward, posTask, posMountInfo }) => {
  const passEnd = player.json.rightMap?.[RightConst.SHA_DIAO]?.endTime ?? 0;
  const kinds = seasonOf(passEnd) > season ? [normal, advanced] : [normal];
  const levels = shadiaolv.rows
    .filter(({ exp }) => exp <= score)
    .flatMap(({ lv, drop1, drop2 }) =>
      kinds
        .filter((kind) => !scoreReward.includes(`${lv},${kind}`))
        .map((kind) => (kind === normal ? drop1 : drop2)),
    );
  const tasks = Object.values(posTask).flatMap(({ id, process, rewarded }) => {
    const { progress, reward } = shadiaotask.rows.find((row) => row.id === id)!;
    return rewarded || process < progress ? [] : reward;
  });
  const mines = Object.values(posMountInfo).filter(({ rewarded }) => !rewarded);
  const yields = mines.flatMap(({ dropMap }) => createGoodsArr(dropMap) ?? []);
  const goods = together([...[...levels, ...tasks].flatMap(contentsOf), ...yields]);
  if (!goods.length) return;
  sendMail(player, {
    title: "沙雕大冒险-赛季结算",
    text: `${salutation(player)}上个赛季您还有奖励没有领取，随信送到。\n新的迷宫已经挖好，等您下去看看。`,
    goods: goods.map(({ itemID, count }) => textOf(itemID, count)).join(),
  });
});

// The way back

const resets = constant(15_403);
const prices = constant<number[]>(15_404);

onOperation(Operation.RESET_STAGE, (player, position) => {
  const maze = mazeOf(player);
  const row = shadiaorefresh.rows.find(({ floor, record }) => record && String(floor) === position);
  if (!row || row.floor > player.jsonExt.mazeMaxStage) refuse(ReturnCode.notYet);
  const price = prices[maze.resetCount];
  if (!price || maze.resetCount >= resets) refuse(ReturnCode.noMoreToday);
  take(player, textOf(MoneyType.DIADOM, price));
  maze.resetCount++;
  enterFloor(player, maze, row.floor);
  tellMaze(player);
});

// The books

/** The score for a level of an entry in each book. */
const pointsInBook = [10, 20, 50];

onOperation(Operation.MAP_LEVELUP, (player, _position, id) => {
  mazeOf(player);
  const {
    floor,
    collection,
    level: highest,
  } = shadiaomap.rows.find((row) => row.id === id) ?? refuse(ReturnCode.failed);
  const finds: Record<number, Find> = player.json.mazeCollectionMap;
  const level = (finds[id]?.level ?? 0) + 1;
  if (level > highest) refuse(ReturnCode.alreadyTaken);
  take(player, textOf(collection, 1));
  finds[id] = { level, score: level * pointsInBook[floor - 1]! };
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_MAZE_COLLECTION_MAP, JSON.stringify(finds));
});
