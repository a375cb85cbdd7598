const MOST = 1000;
/** What the strictest of the services takes at once. */
const LARGEST_DELIVERY = 100;
/** Milliseconds. Android and browsers would wait for ever on a dead line, and nothing would be sent any more. */
const LONGEST_DELIVERY = 60_000;

async function inTime(delivery: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The delivery took too long')), LONGEST_DELIVERY);
  });
  await Promise.race([delivery, late]).finally(() => clearTimeout(timer));
}

/**
 * Collects records and sends them together: when there are enough, or some time after the first. What could not be
 * sent waits for the next turn. Never throws.
 */
export function createBatch<Item>(send: (items: Item[]) => Promise<unknown>, flushAt = 20, flushInterval = 30_000) {
  let waiting: Item[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isSending = false;

  const flush = async () => {
    clearTimeout(timer);
    timer = undefined;
    if (isSending || !waiting.length) return;
    let items = waiting;
    waiting = [];
    isSending = true;
    try {
      for (; items.length; items = items.slice(LARGEST_DELIVERY)) await inTime(send(items.slice(0, LARGEST_DELIVERY)));
    } catch {
      waiting = [...items, ...waiting].slice(-MOST);
    }
    isSending = false;
    if (waiting.length) timer ??= setTimeout(flush, flushInterval);
  };

  const add = (item: Item) => {
    waiting.push(item);
    // While the service cannot be reached, not every new record tries again.
    if (waiting.length % flushAt === 0) void flush();
    else timer ??= setTimeout(flush, flushInterval);
  };
  return { add, flush };
}

/** Rejects when the service did not take it, unless sending it again would not help. */
export async function postJson(address: string, body: unknown, headers: Record<string, string> = {}) {
  const response = await fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });
  if (response.status >= 500 || response.status === 429) throw new Error(`Answered ${response.status}`);
  return response;
}
