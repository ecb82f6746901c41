import Store from 'lucide-react-native/icons/store';
import { useState } from 'react';

import { FavoriteButton } from '@/design/buttons/FavoriteButton';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowList } from '@/design/rows/RowList';
import type { Tone } from '@/design/tokens/tones';

const TONES: Tone[] = ['primary', 'success', 'warning', 'danger', 'info'];
const ROWS = Array.from({ length: 1000 }, (_, i) => ({ id: `${i + 1}`, tone: TONES[i % TONES.length]! }));

/** A thousand rows, to test scrolling. */
export function LongListSection() {
  const [favorites, setFavorites] = useState<readonly string[]>([]);
  const toggle = (id: string) =>
    setFavorites(favorites.includes(id) ? favorites.filter((one) => one !== id) : [...favorites, id]);

  return (
    <RowList
      rows={{
        data: ROWS,
        keyOf: ({ id }) => id,
        render: ({ id, tone }) => (
          <ListRow
            title={`Tienda ${id}`}
            subtitle="Abierta hasta las 20:00"
            leading={<ToneIcon soft icon={Store} tone={tone} size="lg" />}
            amount="$ 12,50"
            trailing={<FavoriteButton favorite={favorites.includes(id)} onToggle={() => toggle(id)} />}
            onPress={() => toggle(id)}
          />
        ),
      }}
    />
  );
}
