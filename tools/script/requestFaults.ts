import { Failure } from "../failure.ts";
import { comments, type Source } from "./sourceFaults.ts";

const withoutComments = ([file, text]: Source): Source => [file, text.replace(comments, "")];

/** Matches `inform(HP_proto.code.MAIL_INFO_C, …)` */
const answers = /\b(inform|answer)\(\s*(?:HP_proto\.)?(?:(?:code|NetConst)\.)?([A-Z]\w+)\b(?!\.)/g;
/** Matches `this.rpc(code.MAIL_GET_C`, and `question(record(code.MAIL_INFO_C`. The names of pushes end with "_S". */
const messages =
  /(?:\b(\w+)\(\s*)?\b(\w+)(?:\([^()]*\))?\(\s*(?:HP_proto\.)?(?:code|NetConst)\.(\w+)\b(?<!_S)/g;
/** These functions do not send the message. */
const others = /^(?:on|once|listen|add\w*|underWay|Number)$/;

interface Sending {
  file: string;
  name: string;
  isQuestion: boolean;
}

const sendings = ([file, text]: Source): Sending[] =>
  [...text.matchAll(messages)]
    .filter(([, , word]) => !others.test(word!))
    .map(([, outer, word, name]) => ({ file, name: name!, isQuestion: [outer, word].includes("question") }));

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
function unansweredRequests(sent: readonly Sending[], server: readonly Source[]): Failure[] {
  const known = new Set([...unreachable, ...server.flatMap(([, text]) => text.match(/\b[A-Z]\w+/g) ?? [])]);
  return sent
    .filter(({ file, name }) => !spare.test(file) && !known.has(name))
    .map(({ file, name }) => new Failure(file, `sends ${name}: add its answer(…) or inform(…) to server/`));
}

/**
 * Finds requests without an answer, or with two, and requests that only one side marks as a question. Without
 * `question` in the client, a window that was closed and opened again gets no answer. Without `inform` in the server,
 * the client gets an old answer after a lost connection.
 */
export function requestFaults(client: readonly Source[], server: readonly Source[]): Failure[] {
  const sent = client.map(withoutComments).flatMap(sendings);
  const answering = server.map(withoutComments);
  const words = new Map<string, string>();
  const faults = unansweredRequests(sent, answering);
  for (const [file, text] of answering)
    for (const [, word, name] of text.matchAll(answers)) {
      if (words.has(name!)) faults.push(new Failure(file, `answers ${name}, which already has an answer`));
      words.set(name!, word!);
    }
  for (const { file, name, isQuestion } of sent) {
    const word = words.get(name);
    if (!word || isQuestion === (word === "inform")) continue;
    const reason = isQuestion
      ? `${name} is a question here: let the server answer it with inform(…) instead of answer(…)`
      : `the server answers ${name} with inform(…): mark the request as a question(…)`;
    faults.push(new Failure(file, reason));
  }
  return faults;
}
