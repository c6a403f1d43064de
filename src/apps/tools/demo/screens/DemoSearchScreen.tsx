/*
 * Shows two search bars, one with default and one with custom colours, that share a single keyword
 * state.
 */
import { useState } from 'react';
import { SearchBar } from '#components/search/SearchBar.tsx';
import { Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoSearchScreen({ title }: { title: string }) {
  const [keywords, setKeywords] = useState('');
  // Because both bars spread this object, text typed in one also appears in the other.
  const bar = {
    value: keywords,
    placeholder: '请输入搜索关键词',
    onChange: setKeywords,
    // Submitting only shows the text in a toast and leaves the keywords as they are.
    onSubmit: (text: string) => Toast.info(text),
  };
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <SearchBar {...bar} />
      </DemoBlock>
      <DemoBlock title="自定义背景色">
        <SearchBar {...bar} backgroundColor={Theme.PRIMARY_COLOR} actionColor={Theme.WHITE} />
      </DemoBlock>
    </DemoScreen>
  );
}
