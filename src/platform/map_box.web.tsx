import {
  circleMarker,
  control,
  GridLayer,
  type LatLng,
  type Map as LeafletMap,
  map as openMap,
  tileLayer,
} from 'leaflet'
import { useEffect, useRef } from 'react'
import { ConfigApps } from '@/config/config_apps'
import type { MapPoint } from '@/utils/map_point'
import { useTheme } from '@/utils/theme'
import { tones } from '@/utils/tones'
import type { MapBoxProps } from './map_box'

const ZOOM = 14

/** What the map needs of its library's styles: as a file, they would come with the first load of the app. */
const css = `
.leaflet-container { position: absolute; inset: 0; overflow: hidden; z-index: 0; background: none; }
.leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-pane > svg { position: absolute; left: 0; top: 0; }
.leaflet-overlay-pane { z-index: 1; }
.leaflet-tile { user-select: none; visibility: hidden; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-container .leaflet-tile { max-width: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-control-attribution { position: absolute; right: 0; bottom: 0; z-index: 2; padding: 2px 6px; font: 10px sans-serif; background: ${tones.pureWhite}b3; }
.leaflet-control-container .leaflet-control-zoom { position: absolute; left: 8px; top: 8px; z-index: 2; }
.leaflet-control-zoom a { display: block; width: 44px; height: 44px; margin-bottom: 4px; border-radius: 8px; font: 600 22px/44px sans-serif; text-align: center; text-decoration: none; color: ${tones.ink}; background: ${tones.white}e6; }
.leaflet-container:focus-visible::after { content: '+'; position: absolute; left: 50%; top: 50%; z-index: 2; transform: translate(-50%, -50%); font: 600 32px/1 sans-serif; color: ${tones.ink}; pointer-events: none; }`

/** Stands where the map's server does not answer, and shows that the map moves. */
class Squares extends GridLayer {
  override createTile() {
    const square = document.createElement('div')
    Object.assign(square.style, { border: `solid ${tones.grey}26`, borderWidth: '1px 0 0 1px' })
    return square
  }
}

export function MapBox({ center, point, onTap }: MapBoxProps) {
  const { colors } = useTheme()
  const box = useRef<HTMLDivElement>(null)
  const map = useRef<LeafletMap>(undefined)
  const tap = useRef(onTap)
  useEffect(() => {
    tap.current = onTap
  })
  useEffect(() => {
    const { mapTilesUrl, mapCredit: attribution } = ConfigApps
    const options = { scrollWheelZoom: false, zoomControl: false, attributionControl: !!attribution }
    const opened = openMap(box.current as HTMLDivElement, options)
    opened.attributionControl?.setPrefix(false)
    control.zoom({ zoomInTitle: 'Perbesar', zoomOutTitle: 'Perkecil' }).addTo(opened)
    new Squares({ tileSize: 64 }).addTo(opened)
    if (mapTilesUrl) tileLayer(mapTilesUrl, { attribution }).addTo(opened)
    const take = ({ lat, lng }: LatLng) => tap.current({ latitude: lat, longitude: lng })
    opened.on('click', ({ latlng }) => take(latlng))
    // The arrow keys move the map below its middle.
    opened.on('keydown', ({ originalEvent: { key, target } }) => {
      if (key === 'Enter' && target === opened.getContainer()) take(opened.getCenter())
    })
    map.current = opened
    // A map that is made while another page covers it has no size yet.
    const sizes = new ResizeObserver(() => opened.invalidateSize(false))
    sizes.observe(opened.getContainer())
    return () => {
      sizes.disconnect()
      opened.remove()
    }
  }, [])
  useEffect(() => void map.current?.setView(pair(center), map.current.getZoom() ?? ZOOM), [center])
  useEffect(() => {
    if (!point || !map.current) return
    const pin = circleMarker(pair(point), { radius: 10, weight: 3, color: tones.white, fillColor: colors.primary })
    pin.setStyle({ fillOpacity: 1, interactive: false } as object).addTo(map.current)
    return () => void pin.remove()
  }, [point, colors])
  return (
    <>
      <style>{css}</style>
      <div
        ref={box}
        role="application"
        aria-label="Peta"
        aria-description="Geser dengan tombol panah, pilih titik tengahnya dengan Enter"
      />
    </>
  )
}

const pair = ({ latitude, longitude }: MapPoint): [number, number] => [latitude, longitude]
