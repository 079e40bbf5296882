/*
 * Builds Leaflet maps and the pins on them. `openMap` decides at creation whether the user can
 * move the map by hand; `placeMarker` puts a pin on a map and returns it, so that the caller can
 * follow or move it.
 */
import L from 'leaflet'
import { settings } from '@/backend'
import type { MapPoint } from './point'

const Grid = L.GridLayer.extend({
  createTile() {
    const tile = document.createElement('div')
    tile.className = 'map-grid-tile'
    return tile
  },
}) as unknown as new () => L.GridLayer

/** A satellite map where the settings name one; a calm grid where not, and under tiles that don't arrive. */
export function openMap(box: HTMLElement, centre: MapPoint, zoom: number, still = false) {
  const gestures = !still
  const map = L.map(box, {
    center: centre,
    zoom,
    maxZoom: 20,
    attributionControl: false,
    zoomControl: false,
    dragging: gestures,
    touchZoom: gestures,
    doubleClickZoom: gestures,
    scrollWheelZoom: gestures,
    boxZoom: gestures,
    keyboard: gestures,
  })
  // Added first, so that the tiles, where there are any, lie above it.
  new Grid().addTo(map)
  if (settings.mapTiles)
    L.tileLayer(settings.mapTiles, { maxZoom: 20, subdomains: settings.mapTileHosts ?? 'abc' }).addTo(map)
  return map
}

export function placeMarker(map: L.Map, at: MapPoint, draggable: boolean) {
  // The pin's tip is drawn at 22, 48, which is also the anchor: the tip marks the point.
  const icon = L.divIcon({
    className: 'map-pin',
    iconSize: [44, 52],
    iconAnchor: [22, 48],
    html: '<svg viewBox="0 0 44 52"><path d="M22 48C12 36 6 29 6 20a16 16 0 0 1 32 0c0 9-6 16-16 28z"/><circle cx="22" cy="20" r="6"/></svg>',
  })
  return L.marker(at, { icon, draggable, autoPan: true, keyboard: draggable }).addTo(map)
}
