import { trimSpace } from '@/core/numbers';
import { DocumentPicker, type DocumentPickerProps } from '@/documents';
import { type PickedDocuments, type PickerType, partnerOf, pickerKinds } from './pickerKinds';

interface Props<Type extends PickerType>
  extends Pick<DocumentPickerProps<PickedDocuments[Type], typeof typeTab>, 'close' | 'leave'> {
  type: Type;
  /** Whose documents are listed. */
  params?: Readonly<Record<string, unknown>>;
}

const typeTab = '单据类型';

/** Takes over business documents; the whole content of a pop-up that its caller shows and hides. */
export function BusinessDocumentPicker<Type extends PickerType>({
  type,
  params = {},
  ...answers
}: Props<Type>) {
  const { types, codeOf, facts, load } = pickerKinds[type];
  const choices = types.map((name, index) => ({ id: `${index + 1}`, name }));
  return (
    <DocumentPicker<PickedDocuments[Type], typeof typeTab>
      {...answers}
      tabs={[{ title: typeTab, dataFormat: ['name', 'id'], multiple: false, choices }]}
      load={({ text, size, filters }) =>
        load({ text: trimSpace(text), size, chosen: filters[typeTab]?.[0], params })
      }
      codeOf={codeOf}
      partnerOf={partnerOf}
      facts={facts}
    />
  );
}
