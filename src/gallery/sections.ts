import type { ComponentType } from 'react';

import { AlertsSection } from '@/gallery/AlertsSection';
import { BadgesSection } from '@/gallery/BadgesSection';
import { BrokenPage } from '@/gallery/BrokenPage';
import { ButtonsSection } from '@/gallery/ButtonsSection';
import { CardsSection } from '@/gallery/CardsSection';
import { CartSection } from '@/gallery/CartSection';
import { ChartSection } from '@/gallery/ChartSection';
import { ChoicesSection } from '@/gallery/ChoicesSection';
import { ColorsSection } from '@/gallery/ColorsSection';
import { FacesSection } from '@/gallery/FacesSection';
import { FeedbackSection } from '@/gallery/FeedbackSection';
import { FeedPage } from '@/gallery/FeedPage';
import { FilesSection } from '@/gallery/FilesSection';
import { FormsSection } from '@/gallery/FormsSection';
import { FortyFacesSection } from '@/gallery/FortyFacesSection';
import { FrameSection } from '@/gallery/FrameSection';
import { LoadersSection } from '@/gallery/LoadersSection';
import { LongListSection } from '@/gallery/LongListSection';
import { MapSection } from '@/gallery/MapSection';
import { MotionSection } from '@/gallery/MotionSection';
import { OrdersSection } from '@/gallery/OrdersSection';
import { OverlaysSection } from '@/gallery/OverlaysSection';
import { PicturesSection } from '@/gallery/PicturesSection';
import { ProductsSection } from '@/gallery/ProductsSection';
import { RowsSection } from '@/gallery/RowsSection';
import { SizesSection } from '@/gallery/SizesSection';
import { SumsSection } from '@/gallery/SumsSection';
import { TextSection } from '@/gallery/TextSection';
import { TimelineSection } from '@/gallery/TimelineSection';

/** Each section also has its own page, such as "/gallery?section=buttons". */
export const sections: Record<string, ComponentType> = {
  colors: ColorsSection,
  text: TextSection,
  sizes: SizesSection,
  buttons: ButtonsSection,
  rows: RowsSection,
  alerts: AlertsSection,
  forms: FormsSection,
  choices: ChoicesSection,
  overlays: OverlaysSection,
  feedback: FeedbackSection,
  badges: BadgesSection,
  cards: CardsSection,
  pictures: PicturesSection,
  sums: SumsSection,
  cart: CartSection,
  products: ProductsSection,
  timeline: TimelineSection,
  chart: ChartSection,
  orders: OrdersSection,
  files: FilesSection,
  map: MapSection,
  loaders: LoadersSection,
  motion: MotionSection,
  faces: FacesSection,
};

/** Sections that scroll by themselves and are shown alone. */
export const pages: Record<string, ComponentType> = {
  'long-list': LongListSection,
  'forty-faces': FortyFacesSection,
  frame: FrameSection,
  feed: FeedPage,
  broken: BrokenPage,
};
