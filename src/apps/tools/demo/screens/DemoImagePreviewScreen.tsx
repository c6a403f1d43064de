/*
 * Opens a full picture preview from a cell, once with defaults and once with a starting position.
 * Each `Preview` holds its own open state, so the two don't affect each other.
 */
import { useState } from 'react';
import { Cell } from '#components/layout/Cell.tsx';
import { ImagePreview, type ImagePreviewProps } from '#components/picture/ImagePreview.tsx';
import { Settings } from '#settings.ts';
import { Content } from '#shell/services/content.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoImagePreviewScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <Preview label="预览图片" />
      </DemoBlock>
      <DemoBlock title="传入配置项">
        <Preview label="指定初始位置" startPosition={1} />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * The options are spread last, so they can replace the props set here.
 */
function Preview({ label, ...options }: ImagePreviewProps & { label: string }) {
  const [show, setShow] = useState(false);
  // Any pictures would do.
  const pictures = Settings.posterBackgrounds.split(',').slice(0, 3);
  // At most three pictures are shown, with their ids turned into URLs on render.
  return (
    <>
      <Cell title={label} isLink border={false} onPress={() => setShow(true)} />
      <ImagePreview
        show={show}
        images={pictures.map((id) => Content.getContentUrl(id))}
        onClose={() => setShow(false)}
        {...options}
      />
    </>
  );
}
