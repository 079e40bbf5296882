import L, { type Map as LeafletMap } from 'leaflet'
import { TerraDraw, TerraDrawPolygonMode, TerraDrawSelectMode, type GeoJSONStoreFeatures } from 'terra-draw'
import { TerraDrawLeafletAdapter } from 'terra-draw-leaflet-adapter'
import type { Position } from '../backend'

/** The editor refuses finer numbers without a word; these are a tenth of a millimetre. */
const DIGITS = 9
const round = (degrees: number) => Number(degrees.toFixed(DIGITS))

type Hex = `#${string}`
const token = (name: string) => getComputedStyle(document.documentElement).getPropertyValue(name).trim() as Hex

/** How far (px) from a corner a thumb may land. */
const REACH = 32

const ringOf = (feature?: GeoJSONStoreFeatures) =>
  feature?.geometry.type === 'Polygon' ? (feature.geometry.coordinates[0] as Position[]) : undefined

/** Lays a closed ring on the map with a handle at every corner, and one between two corners that makes a new one. */
export function openEditor(map: LeafletMap, ring: readonly Position[], changed: (ring: Position[]) => void) {
  const [line, fill, white] = [token('--brand-deep'), token('--brand'), token('--card')]
  const editor = new TerraDraw({
    adapter: new TerraDrawLeafletAdapter({ lib: L, map, coordinatePrecision: DIGITS }),
    modes: [
      new TerraDrawPolygonMode(),
      new TerraDrawSelectMode({
        // Without handles nobody would find the way back to them.
        allowManualDeselection: false,
        pointerDistance: REACH,
        flags: { polygon: { feature: { coordinates: { draggable: true, midpoints: { draggable: true } } } } },
        styles: {
          selectedPolygonColor: fill,
          selectedPolygonFillOpacity: 0.25,
          selectedPolygonOutlineColor: line,
          selectedPolygonOutlineWidth: 4,
          selectionPointColor: white,
          selectionPointWidth: 11,
          selectionPointOutlineColor: line,
          selectionPointOutlineWidth: 4,
          midPointColor: fill,
          midPointWidth: 7,
          midPointOutlineColor: white,
          midPointOutlineWidth: 2,
        },
      }),
    ],
  })
  editor.start()
  const coordinates = [ring.map(([lng, lat]) => [round(lng), round(lat)])]
  const [added] = editor.addFeatures([
    { type: 'Feature', geometry: { type: 'Polygon', coordinates }, properties: { mode: 'polygon' } },
  ])
  const id = added?.id
  if (id === undefined || !added?.valid) return editor
  editor.setMode('select')
  editor.selectFeature(id)
  editor.on('finish', () => {
    const now = ringOf(editor.getSnapshotFeature(id))
    if (now) changed(now)
  })
  return editor
}
