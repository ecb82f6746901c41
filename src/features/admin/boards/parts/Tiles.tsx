import { useWashes } from '@/design/theme/useWashes';
import { StatGrid } from '@/ui/blocks/StatGrid';
import { StatTile } from '@/ui/blocks/StatTile';

type Tile = { label: string; value: string; caption?: string };

/** A board's main figures, each tile in its own colour. */
export function Tiles({ tiles }: { tiles: Tile[] }) {
  const wash = useWashes();
  return (
    <StatGrid>
      {tiles.map((tile, at) => (
        <StatTile key={tile.label} {...tile} pair={wash(at)} />
      ))}
    </StatGrid>
  );
}
