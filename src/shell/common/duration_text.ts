/** Formats a duration: 65 seconds as "1:05", and more than an hour as "1:05:00". */
export function durationText(duration?: number | string): string {
  const seconds = Math.trunc(Number(duration)) || 0;
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const minutes = Math.floor(seconds / 60);
  return seconds > 3600
    ? `${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}:${twoDigits(seconds % 60)}`
    : `${minutes}:${twoDigits(seconds % 60)}`;
}
