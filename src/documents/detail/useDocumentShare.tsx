import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { View } from 'react-native';
import { miniAppId } from '@/core/constants';
import { useLock } from '@/core/forms';
import { useHeader } from '@/core/nav';
import {
  askPermission,
  canShare,
  captureView,
  type ShareAnswer,
  saveImage,
  shareImage,
  shareMiniProgram,
} from '@/core/ports';
import { offerActions, type RecordAction } from '@/core/records';
import { settings } from '@/core/settings';
import { IconButton, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';

/** What a detail screen brings to the sharing of its document. */
export interface DocumentShareProfile {
  /** Becomes the picture. It may be one that the screen shows only while it shares. */
  view: RefObject<View | null>;
  /** The mini-program's card of the document, where it has one. */
  card?: {
    supplierName?: string | null;
    supplierId?: number;
    orderId: number;
    createdTime?: string | null;
    description: string;
  };
  /** A picture that can't be shared goes to the photo roll instead. */
  keepsRefusedPicture?: boolean;
  /** What else the menu offers, before sharing. */
  actions?: readonly RecordAction[];
}

const cardPage = '/pages/components/index-detail/business/quotation/index';

const wordsOf = (failure: unknown) => (failure instanceof Error ? failure.message : String(failure));

function report({ errorCode, errorText }: ShareAnswer): void {
  if (errorCode !== 0 && errorText) toast.fail(`微信分享出错，错误原因：${errorText}`);
}

async function sendCard(card: NonNullable<DocumentShareProfile['card']>, image: string): Promise<void> {
  const { supplierId = '', orderId, createdTime, description } = card;
  const supplierName = card.supplierName ?? '';
  // The mini-program reads the values as they are, so they are not encoded.
  const query = `supplierName=${supplierName}&supplierId=${supplierId}&orderId=${orderId}`;
  report(
    await shareMiniProgram({
      userName: miniAppId,
      path: `${cardPage}?${query}`,
      title: `${supplierName}${createdTime?.slice(0, 10) ?? ''}`,
      description,
      webpageUrl: settings.website,
      image,
    }),
  );
}

async function keepPicture(image: string): Promise<void> {
  try {
    await saveImage(image);
    toast.success('单据图片太大，已经为您保存到相册，请您通过相册分享！', 1000);
  } catch (failure) {
    toast.fail(`截图保存失败,原因：${wordsOf(failure)}`, 1000);
  }
}

async function sendPicture(image: string, keepsRefused: boolean | undefined): Promise<void> {
  if (!keepsRefused) {
    report(await shareImage(image));
    return;
  }
  const answer = await shareImage(image).catch(() => undefined);
  if (answer?.errorCode !== 0) await keepPicture(image);
}

/**
 * Lets the screen's view appear whole before it is captured; resolves at once when the screen goes away. A long document
 * may still be drawing its last lines.
 */
function useShownView(sharing: boolean, view: RefObject<View | null> | undefined): () => Promise<void> {
  const shown = useRef<(() => void) | undefined>(undefined);
  useEffect(() => {
    if (!sharing) return;
    const look = () => {
      if (view?.current) shown.current?.();
      else frame = requestAnimationFrame(look);
    };
    let frame = requestAnimationFrame(look);
    return () => {
      cancelAnimationFrame(frame);
      shown.current?.();
    };
  }, [sharing, view]);
  return useCallback(() => new Promise((resolve) => (shown.current = resolve)), []);
}

/**
 * Puts the share menu into the title bar of a document and shares it to WeChat. True while the picture is taken: a
 * screen whose captured view is hidden shows it then. Without a profile there is nothing to share yet.
 */
export function useDocumentShare(profile: DocumentShareProfile | undefined): boolean {
  const [sharing, setSharing] = useState(false);
  const viewShown = useShownView(sharing, profile?.view);
  const { run } = useLock();

  const capture = async ({ view }: DocumentShareProfile): Promise<string | undefined> => {
    const taken = toast.loading('分享中，请稍等...');
    setSharing(true);
    try {
      await viewShown();
      if (!view.current) return undefined;
      const image = await captureView(view);
      if (await canShare()) return image;
      toast.fail('没有安装微信,请先安装微信APP', 1000);
    } catch (failure) {
      toast.fail(`微信分享出错，错误描述：${wordsOf(failure)}`);
    } finally {
      setSharing(false);
      taken();
    }
    return undefined;
  };

  const openMenu = () => {
    if (!profile) return;
    const { card, keepsRefusedPicture, actions = [] } = profile;
    const share = (send: (image: string) => Promise<void>) => () =>
      run(async () => {
        if (!(await askPermission('saveImages'))) {
          toast.fail('没有存储权限无法保存图片！', 1000);
          return;
        }
        const image = await capture(profile);
        // A share that fails without an answer was given up by the user.
        if (image) await send(image).catch(() => undefined);
      });
    void offerActions(undefined, [
      ...actions,
      ...(card ? [{ text: '链接分享', run: share((image) => sendCard(card, image)) }] : []),
      { text: '图片分享', run: share((image) => sendPicture(image, keepsRefusedPicture)) },
    ]);
  };
  const latest = useLatest(openMenu);

  const disabled = !profile;
  const button = useMemo(
    () => <IconButton icon={Ellipsis} label="分享" disabled={disabled} onPress={() => latest.current()} />,
    [disabled],
  );
  useHeader({ right: button });
  return sharing;
}
