import Heading from 'lucide-react-native/icons/heading';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { useSettings } from '@/features/admin/storefront/model/useSettings';
import { HOME_BLOCKS_TITLE } from '@/features/admin/storefront/rules/storefront';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { FormModal } from '@/ui/dialogs/FormModal';
import { TextEntry } from '@/ui/fields/Entries';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RowActions } from '@/ui/lists/RowActions';

/** Edits the heading above the home's blocks, which is one of the shop's settings. */
export function BlocksName() {
  const { t } = useTranslation();
  const { list, settings, editor } = useSettings((typed) => typed.trim());
  const setting = settings?.find(({ row }) => row.key === HOME_BLOCKS_TITLE);
  return (
    <>
      {list.isError && <RetryAlert text={t('admin:storefront.settingsFailed')} onRetry={list.refetch} />}
      {setting && (
        <Card className="flex-row items-center gap-md">
          <ToneIcon soft icon={Heading} tone="primary" size="lg" />
          <View className="min-w-0 flex-1">
            <Fact label={t('admin:storefront.blocksName')} value={setting.row.value} />
          </View>
          <RowActions onEdit={() => editor.edit(setting)} />
        </Card>
      )}
      <FormModal {...editor.modal} title={t('admin:storefront.blocksName')}>
        <TextEntry {...editor.fields} name="value" label={t('name')} hint={t('admin:storefront.blocksNameHint')} />
      </FormModal>
    </>
  );
}
