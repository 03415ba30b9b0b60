import { Failure } from "../failure.ts";
import { comments, type Source } from "./sourceFaults.ts";

const id = String.raw`\(\s*(?:HP_proto\.)?(?:(?:code|NetConst)\.)?([A-Z]\w+)\b(?!\.)`;
/** Matches `inform(HP_proto.code.MAIL_INFO_C, …)` */
const answers = new RegExp(`\\b(inform|answer)${id}`, "g");
/** Matches `question(record(code.MAIL_INFO_C))`, and `this.question(code.MAIL_INFO_C, …)` in a service */
const requests = new RegExp(
  String.raw`\b(question\(\s*)?(?:this\.|MyClient\.inst\.)?(question|rpc|sendMsg|record|event|done|retCode|quietly|drop|members\([^)]*\))${id}`,
  "g",
);

/**
 * Finds requests that the server answers in two places, and requests that only one side marks as a question. Without
 * `question` in the client, a window that was closed and opened again gets no answer. Without `inform` in the server,
 * the client gets an old answer after a lost connection.
 */
export function requestFaults(client: readonly Source[], server: readonly Source[]): Failure[] {
  const words = new Map<string, string>();
  const faults: Failure[] = [];
  for (const [file, text] of server)
    for (const [, word, name] of text.replace(comments, "").matchAll(answers)) {
      if (words.has(name!)) faults.push(new Failure(file, `answers ${name}, which already has an answer`));
      words.set(name!, word!);
    }
  for (const [file, text] of client)
    for (const [, outer, form, name] of text.replace(comments, "").matchAll(requests)) {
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
