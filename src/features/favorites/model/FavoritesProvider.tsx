import { createContext, use, type ReactNode } from 'react';

import { type FavoritesModel, useFavoritesModel } from '@/features/favorites/model/useFavoritesModel';

const FavoritesContext = createContext<FavoritesModel | null>(null);

type Props = Parameters<typeof useFavoritesModel>[0] & { children: ReactNode };

export function FavoritesProvider({ children, ...sources }: Props) {
  return <FavoritesContext value={useFavoritesModel(sources)}>{children}</FavoritesContext>;
}

export function useFavorites() {
  const favorites = use(FavoritesContext);
  if (!favorites) throw new Error('useFavorites must be used inside FavoritesProvider');
  return favorites;
}
