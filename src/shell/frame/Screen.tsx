import { type ReactNode, useState } from 'react';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsFocused } from '@/core/router';
import { Ground } from '@/design/buttons/aim';
import { LiveScreen } from '@/design/live/LiveScreen';
import { useColorFade } from '@/design/motion/useColorFade';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { measure as measures, spacing } from '@/design/tokens/scales';
import { CART_SECTION, showsCartButton, showsHelper } from '@/shell/frame/dock';
import { HeroGround, Tint } from '@/shell/frame/HeroGround';
import { useOpeningFocus } from '@/shell/frame/pageFocus';
import { type BarsProps, hasBars, ScreenBars } from '@/shell/frame/ScreenBars';
import { type BodyProps, ScreenBody } from '@/shell/frame/ScreenBody';
import { type HeadProps, ScreenHead } from '@/shell/frame/ScreenHead';
import { useFullHeight } from '@/shell/frame/useFullHeight';
import { useLaunched } from '@/shell/launch/launch';
import { Late } from '@/ui/blocks/Late';
import { useToastFloor } from '@/ui/model/ToastHost';

/** In a lower window, a head that stays would leave the content too little room: it scrolls along. */
const LOW_WINDOW = 600;

const fetchShopDock = () => import('@/features/assistant/parts/ShopDock').then(({ ShopDock }) => ShopDock);

export type ScreenProps<Row = never> = BarsProps &
  BodyProps<Row> &
  HeadProps & {
    /** Opens the content. */
    subtitle?: string;
    children?: ReactNode;
    /** Off for content that scrolls by itself or not at all. */
    scroll?: boolean;
    padded?: boolean;
    /** The widest the content gets, for windows with more room. */
    measure?: keyof typeof measures;
    /** Begins in the brand's colour, or in `tint`. */
    hero?: boolean;
    tint?: string;
    /** A list without further pages keeps no room for the dock. */
    ended?: boolean;
    /** Keys reach its bars before the content, which seems never to end; those of a form come after its fields. */
    barsFirst?: boolean;
    /** Off where the shop's dock would be in the way. */
    dock?: boolean;
    /** Shows the dock also outside of the shop's tabs. */
    helper?: boolean;
    /** What the dock's cart button does instead of opening the cart. */
    onCart?: () => void;
  };

/** The frame that nearly every page is drawn in. */
export function Screen<Row = never>(props: ScreenProps<Row>) {
  const { hero = false, tint, scroll = true, padded = true } = props;
  const { rows, typing, onEndReached, topOn, reveal, barsFirst = false } = props;
  const { top, bottom: inset } = useSafeAreaInsets();
  const { mode } = useThemeMode();
  const { background } = useAppColors();
  const inFront = useIsFocused();
  const opening = useOpeningFocus();
  const [brand] = BRAND_GRADIENT[mode];
  const glide = useColorFade(tint ?? brand);
  const heroTint = tint ? glide : undefined; // the same for every tint, so that the content rests when it changes
  const room = useRoom(props.measure ?? (padded ? 'page' : undefined));
  const edge = Math.max(spacing.lg, room);
  const side = padded ? edge : edge - spacing.lg; // unpadded content keeps that distance itself

  const scrolls = scroll || rows !== undefined;
  const headScrolls = useFullHeight() < LOW_WINDOW && scrolls;

  const barred = hasBars(props);
  const [measured, setMeasured] = useState(0);
  const barHeight = barred ? measured : 0;
  useToastFloor(barHeight);

  const [dockHeight, setDockHeight] = useState(0);
  const dock = useLaunched() && dockOf(props);
  const dockRoom = dock && !props.ended && dockHeight ? dockHeight + spacing.md : 0;

  const content = (
    <>
      {hero && <HeroGround side={side} tint={heroTint} />}
      {headScrolls && <ScreenHead {...props} side={edge - side} />}
      {props.subtitle && (
        <Text className={`mb-lg max-w-measure-reading text-app-text-muted ${padded ? '' : 'px-lg'}`}>
          {props.subtitle}
        </Text>
      )}
      {props.children}
    </>
  );

  const bars = barred && (
    <ScreenBars
      {...props}
      side={edge - spacing.lg}
      onHeight={(height) => setMeasured((now) => height || now)} // measured as 0 while it is hidden
    />
  );

  return (
    <LiveScreen>
      {/* Of all the screens that are kept, only one may speak for the status bar. */}
      {inFront && <StatusBar barStyle={hero || mode === 'dark' ? 'light-content' : 'dark-content'} />}
      <View
        {...opening}
        role="main"
        className="flex-1 bg-app-background outline-none"
        style={{ paddingTop: Math.max(top, spacing.sm) }}
      >
        {hero && <Tint color={glide} />}
        {!headScrolls && <ScreenHead {...props} side={edge} />}

        <KeyboardAvoidingView
          behavior="padding"
          enabled={!scroll}
          keyboardVerticalOffset={-inset}
          style={{
            flex: 1,
            minHeight: 0,
            flexDirection: barsFirst ? 'column-reverse' : 'column',
            backgroundColor: background,
          }}
        >
          {barsFirst && bars}
          {scrolls ? (
            <Ground>
              <ScreenBody // given no more than it needs, it rests when the bars change
                rows={rows}
                typing={typing}
                onEndReached={onEndReached}
                topOn={topOn}
                reveal={reveal}
                hero={hero}
                padding={{
                  paddingHorizontal: side,
                  paddingBottom: spacing.lg + (barred ? 0 : inset) + dockRoom,
                }}
              >
                {content}
              </ScreenBody>
            </Ground>
          ) : (
            <View className="min-h-0 flex-1 overflow-hidden bg-app-background" style={{ paddingHorizontal: side }}>
              {content}
            </View>
          )}

          {!barsFirst && bars}
        </KeyboardAvoidingView>

        {dock && (barHeight > 0 || !barred) && (
          <Late
            part={fetchShopDock}
            props={{ ...dock, bottom: barHeight || inset + spacing.md, onMeasure: setDockHeight }}
          />
        )}
      </View>
    </LiveScreen>
  );
}

/** What a window has left at each side of content of a limited width. */
function useRoom(measure: keyof typeof measures | undefined) {
  const { width } = useWindowDimensions();
  return measure ? Math.max(0, (width - measures[measure]) / 2) : 0;
}

type DockProps = Pick<ScreenProps, 'dock' | 'helper' | 'tabs' | 'activeTab' | 'onTabSelect' | 'onCart'>;

/** Whether the shop's dock belongs on a screen, and what its cart button does, if it has one. */
function dockOf({ dock = true, helper, tabs, activeTab, onTabSelect, onCart }: DockProps) {
  const shop = dock && tabs && onTabSelect ? tabs : [];
  if (!helper && !showsHelper(activeTab, shop)) return null;
  const toCart = showsCartButton(activeTab, shop) ? () => onTabSelect?.(CART_SECTION) : undefined;
  return { onCart: onCart ?? toCart };
}
