import { defineAsyncComponent, type Component } from 'vue'

/** Sheets of the plot list that the dashboard opens too; what leads to one is left out while the app lacks it. */
const brought = (found: Record<string, () => Promise<Component>>) => {
  const [load] = Object.values(found)
  return load && defineAsyncComponent(load)
}

export const DripDetailsBottomSheet = brought(
  import.meta.glob('../plot-list/index.ts', { import: 'DripDetailsBottomSheet' }),
)
export const TransplantationBottomSheet = brought(
  import.meta.glob('../plot-list/index.ts', { import: 'TransplantationBottomSheet' }),
)
