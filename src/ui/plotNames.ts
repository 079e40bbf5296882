import { call, type PlotRecord } from '@/backend'

/** The customer's plots. Where several have the same name, it says the farm, too: "Plot 1, Hill farm". */
export async function askNamedPlots(): Promise<PlotRecord[]> {
  const farms = (await call('getAllFarm')) ?? []
  const plots = farms.flatMap(({ name: farm, plots = [] }) => plots.map((plot) => ({ plot, farm })))
  const names = plots.map(({ plot }) => plot.name).sort()
  const shared = new Set(names.filter((name, at) => name === names[at + 1]))
  return plots.map(({ plot, farm }) =>
    farm && shared.has(plot.name) ? { ...plot, name: `${plot.name}, ${farm}` } : plot,
  )
}
