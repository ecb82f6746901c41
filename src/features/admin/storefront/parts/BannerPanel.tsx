import ImageIcon from 'lucide-react-native/icons/image';
import ImagePlus from 'lucide-react-native/icons/image-plus';
import ImageUp from 'lucide-react-native/icons/image-up';

import type { Banner } from '@/api/types/banner';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { IconButton } from '@/design/buttons/IconButton';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { RowThumb } from '@/design/rows/RowThumb';
import { useBanners } from '@/features/admin/storefront/model/useBanners';
import { BannerForm } from '@/features/admin/storefront/parts/BannerForm';
import { ListSection } from '@/features/admin/storefront/parts/ListSection';
import { RowStanding } from '@/features/admin/storefront/parts/RowStanding';
import { bannerOpens, bannerWindow } from '@/features/admin/storefront/rules/banners';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';
import type { PickedFile } from '@/ui/model/pickedFiles';
import { useFilePicker } from '@/ui/model/useFilePicker';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

export function BannerPanel() {
  const { t } = useTranslation();
  const { list, editor, removal, attach, pictureFailure } = useBanners();
  return (
    <>
      <ListSection
        title={t('admin:storefront.banners')}
        action={{ label: t('admin:storefront.newBanner'), onPress: editor.create }}
        list={list}
        search={{ placeholder: t('admin:storefront.searchBanner'), textOf: ({ title }) => title }}
        failure={pictureFailure}
        failed={t('admin:storefront.bannersFailed')}
        empty={{
          icon: ImageIcon,
          title: t('admin:storefront.noBanners'),
          description: t('admin:storefront.noBannersDescription'),
        }}
      >
        {(banners) => (
          <RowGroup>
            {banners.map((banner) => (
              <ListRow
                key={banner.id}
                dense
                crowded
                leading={
                  <RowThumb>
                    {banner.image_url ? (
                      <Picture uri={banner.image_url} label={banner.title} />
                    ) : (
                      <PhotoPlaceholder size="md" />
                    )}
                  </RowThumb>
                }
                title={banner.title}
                subtitle={
                  <RowStanding
                    caption={joined(bannerOpens(t, banner), bannerWindow(t, banner))}
                    badge={activeBadge(t, 'banner', banner.live)}
                    position={banner.position}
                  />
                }
                trailing={
                  <RowActions onEdit={() => editor.edit(banner)} onDelete={() => removal.ask(banner)}>
                    <Artwork banner={banner} onPicked={attach} />
                  </RowActions>
                }
              />
            ))}
          </RowGroup>
        )}
      </ListSection>
      <BannerForm editor={editor} />
      <ConfirmModal
        {...removal.modal}
        title={t('admin:storefront.deleteBanner')}
        about={removal.subject?.title}
        message={t('admin:storefront.deleteBannerMessage')}
      />
    </>
  );
}

function Artwork({ banner, onPicked }: { banner: Banner; onPicked: (id: string, file: PickedFile) => unknown }) {
  const { t } = useTranslation();
  const { open, busy, field } = useFilePicker({ onPicked: ([file]) => file && onPicked(banner.id, file) });
  return (
    <>
      <IconButton
        icon={banner.image_url ? ImageUp : ImagePlus}
        label={t('admin:storefront.artwork')}
        busy={busy}
        onPress={open}
      />
      {field}
    </>
  );
}
