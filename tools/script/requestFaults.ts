import { Failure } from "../failure.ts";
import { comments, type Source } from "./sourceFaults.ts";

const id = String.raw`\(\s*(?:HP_proto\.)?(?:(?:code|NetConst)\.)?([A-Z]\w+)\b(?!\.)`;
const withoutComments = ([file, text]: Source): Source => [file, text.replace(comments, "")];

/** Matches `inform(HP_proto.code.MAIL_INFO_C, …)` */
const answers = new RegExp(`\\b(inform|answer)${id}`, "g");
/** Matches `question(record(code.MAIL_INFO_C))`, and `this.question(code.MAIL_INFO_C, …)` in a service */
const requests = new RegExp(
  String.raw`\b(question\(\s*)?(?:this\.|MyClient\.inst\.)?(question|rpc|sendMsg|record|event|done|retCode|quietly|drop|members\([^)]*\))${id}`,
  "g",
);

/** Matches `record(code.MAIL_INFO_C`, but neither listeners nor pushes, whose names end with "_S" */
const sent = /(?<!\b(?:on|listen|addEventListener))\(\s*(?:HP_proto\.)?(?:code|NetConst)\.(\w+)\b(?<!_S)/g;

/** Requests that nothing in the game sends. */
const spare = /^src\/(?:spare\/|net\/requests\/spare\.ts)/;

/** Requests of features that no player of the trial server can reach. */
const unreachable = [
  "GW_CLIENT_LOOKING_DECOMPOSE",
  "GW_CLIENT_FRIEND_BOSS_BATTLE",
  "GW_CLIENT_QUERY_HPARR",
  "GW_CLIENT_CHAMPION_TRAIN_GET_AWARD",
  "ACTIVITY_402_RANK_AWARD",
];

/** Finds requests that the server does not know. It accepts them, and the client goes on as if they had worked. */
function unansweredRequests(client: readonly Source[], server: readonly Source[]): Failure[] {
  const known = new Set([...unreachable, ...server.flatMap(([, text]) => text.match(/\b[A-Z]\w+/g) ?? [])]);
  return client
    .filter(([file]) => !spare.test(file))
    .flatMap(([file, text]) =>
      [...text.matchAll(sent)]
        .filter(([, name]) => !known.has(name!))
        .map(([, name]) => new Failure(file, `sends ${name}: add its answer(…) or inform(…) to server/`)),
    );
}

/**
 * Finds requests without an answer, or with two, and requests that only one side marks as a question. Without
 * `question` in the client, a window that was closed and opened again gets no answer. Without `inform` in the server,
 * the client gets an old answer after a lost connection.
 */
export function requestFaults(client: readonly Source[], server: readonly Source[]): Failure[] {
  const asking = client.map(withoutComments);
  const answering = server.map(withoutComments);
  const words = new Map<string, string>();
  const faults = unansweredRequests(asking, answering);
  for (const [file, text] of answering)
    for (const [, word, name] of text.matchAll(answers)) {
      if (words.has(name!)) faults.push(new Failure(file, `answers ${name}, which already has an answer`));
      words.set(name!, word!);
    }
  for (const [file, text] of asking)
    for (const [, outer, form, name] of text.matchAll(requests)) {
      const isQuestion = Boolean(outer) || form === "question";
      const word = words.get(name!);
      if (!word || isQuestion === (word === "inform")) continue;
      const reason = isQuestion
        ? `${name} is a question here: let the server answer it with inform(…) instead of answer(…)`
        : `the server answers ${name} with inform(…): mark the request as a question(…)`;
      faults.push(new Failure(file, reason));
    }
  return faults;
}
