import { type ReactNode, useState } from 'react';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useInFront } from '@/core/place';
import { ActionBar } from '@/design/ActionBar';
import { LiveScreen } from '@/design/LiveScreen';
import { Text } from '@/design/Text';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { measure as measures, spacing } from '@/design/tokens/scales';
import { useAppColors } from '@/design/useAppColors';
import { useColorFade } from '@/design/useColorFade';
import { useThemeMode } from '@/design/useThemeMode';
import { showsCartButton, showsHelper } from '@/features/merch/rules/dock';
import { CART_SECTION } from '@/features/merch/rules/shelves';
import { AppBar } from '@/shell/AppBar';
import { HeroBand, Tint } from '@/shell/HeroBand';
import { type BodyProps, ScreenBody } from '@/shell/ScreenBody';
import { ShopDock } from '@/shell/ShopDock';
import { TabBar } from '@/shell/TabBar';
import type { ScreenPlace } from '@/shell/tabs';
import { useToastFloor } from '@/ui/model/ToastHost';

export type ScreenProps<Row = never> = ScreenPlace &
  BodyProps<Row> & {
    title?: ReactNode;
    headerRight?: ReactNode;
    /** Stays under the app bar while the content scrolls. */
    subHeader?: ReactNode;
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
    /** Buttons along the bottom; `failure` tells above them why the last one failed. */
    actions?: ReactNode;
    failure?: string | null;
    /** Stands under the actions. */
    footer?: ReactNode;
    /** Off where the shop's dock would be in the way. */
    dock?: boolean;
    /** Shows the dock also outside of the shop's tabs. */
    helper?: boolean;
    /** What the dock's cart button does instead of opening the cart. */
    onCart?: () => void;
  };

/** The frame that nearly every page is drawn in. */
export function Screen<Row = never>(props: ScreenProps<Row>) {
  const { hero = false, tint, scroll = true, padded = true, tabs, onTabSelect, footer } = props;
  const { top, bottom: inset } = useSafeAreaInsets();
  const { mode } = useThemeMode();
  const { background } = useAppColors();
  const inFront = useInFront();
  const [brand] = BRAND_GRADIENT[mode];
  const glide = useColorFade(tint ?? brand);
  const room = useRoom(props.measure ?? (padded ? 'page' : undefined));
  const side = padded ? Math.max(spacing.lg, room) : room;

  const tabbed = Boolean(tabs && onTabSelect);
  const barred = Boolean(props.actions || footer || tabbed);
  const [measured, setMeasured] = useState(0);
  const barHeight = barred ? measured : 0;
  useToastFloor(barHeight);

  const [dockHeight, setDockHeight] = useState(0);
  const dock = dockOf(props);
  const dockRoom = dock && !props.ended && dockHeight ? dockHeight + spacing.md : 0;

  const content = (
    <>
      {hero && <HeroBand side={side} tint={tint ? glide : undefined} />}
      {props.subtitle && (
        <Text className={`mb-lg max-w-measure-reading text-app-text-muted ${padded ? '' : 'px-lg'}`}>
          {props.subtitle}
        </Text>
      )}
      {props.children}
    </>
  );

  return (
    <LiveScreen>
      {/* Of all the screens that are kept, only one may speak for the status bar. */}
      {inFront && <StatusBar barStyle={hero || mode === 'dark' ? 'light-content' : 'dark-content'} />}
      <View className="flex-1 bg-app-background" style={{ paddingTop: top }}>
        {hero && <Tint color={glide} />}
        <AppBar
          title={props.title}
          back={props.back}
          right={props.headerRight}
          inverse={hero}
          side={Math.max(spacing.lg, room)}
        />
        {props.subHeader && <View className="px-lg pb-sm">{props.subHeader}</View>}

        <KeyboardAvoidingView
          behavior="padding"
          enabled={!scroll}
          keyboardVerticalOffset={-inset}
          style={{ flex: 1, minHeight: 0, backgroundColor: background }}
        >
          {scroll || props.rows ? (
            <ScreenBody
              {...props}
              hero={hero}
              padding={{
                paddingHorizontal: side,
                paddingBottom: spacing.lg + (barred ? 0 : inset) + dockRoom,
              }}
            >
              {content}
            </ScreenBody>
          ) : (
            <View className="min-h-0 flex-1 overflow-hidden bg-app-background" style={{ paddingHorizontal: side }}>
              {content}
            </View>
          )}

          {barred && (
            <View onLayout={({ nativeEvent }) => setMeasured((now) => nativeEvent.layout.height || now)}>
              {props.actions && (
                <ActionBar last={!footer && !tabbed} failure={props.failure}>
                  {props.actions}
                </ActionBar>
              )}
              {footer && <View style={{ paddingBottom: tabbed ? 0 : inset }}>{footer}</View>}
              {tabs && onTabSelect && <TabBar items={tabs} active={props.activeTab} onSelect={onTabSelect} />}
            </View>
          )}
        </KeyboardAvoidingView>

        {dock && (barHeight > 0 || !barred) && (
          <ShopDock bottom={barHeight || inset + spacing.md} onCart={dock.onCart} onMeasure={setDockHeight} />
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
