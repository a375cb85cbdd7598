import { useEffect, useState } from 'react';

/** The time, which goes on once a minute while there is something to count down. */
export function useMinute(isCounting: boolean): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!isCounting) return;
    setNow(Date.now());
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, [isCounting]);
  return now;
}
