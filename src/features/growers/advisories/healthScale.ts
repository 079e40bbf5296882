const rgb = (red: number, green: number) => `rgb(${red}, ${green}, 0)`

function colour(step: number): string {
  if (step <= 8) return rgb(50 + 25 * step, 25 + 20 * step)
  if (step <= 11) return rgb(255, 185 + 20 * (step - 8))
  if (step <= 14) return rgb(255 - 25 * (step - 11), 255)
  return rgb(0, Math.min(255, 255 - 25 * (step - 16)))
}

/** The colours of crop health pictures, from bare ground to dense green. */
export const HEALTH_COLOURS = Array.from({ length: 25 }, (_, step) => colour(step))
