import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { type SavingOptions, useSaving } from '#store/use_saving.ts';
import { SheetBar } from '../bars/SheetBar';
import { Button } from '../buttons/Button';
import { useAsyncAction } from '../buttons/use_async_action';
import { ScrollView } from '../list/ScrollView';
import { RNImage } from '../picture/RNImage';
import { Text, TextInput } from '../text/Text';
import { useDraft } from './use_draft';

export interface Note {
  text: string;
  /** Content ids of the photos. */
  images: string[];
}

export interface NoteFormProps extends Pick<SavingOptions<unknown>, 'closesAfterError'> {
  title: string;
  /** What the note is about, such as the id of a memo. Each subject has its own draft. */
  subject: unknown;
  /** Drawn above the text. */
  hint?: ReactNode;
  placeholder?: string;
  maxLength?: number;
  /** Text above the photos. Without this text the form takes no photos. */
  picturesHint?: string;
  maxPictures?: number;
  submitText?: string;
  /** Runs in place of sending when the text is empty. Without this handler a note may have no text. */
  onMissing?: () => void;
  /** A question to confirm before the note is sent. */
  question?: string;
  /** Creates the action that sends the note, for `useSaving`. */
  send: (note: Note) => { type: string };
}

/** The whole screen of a scene to write a note, with or without photos. It has its own title bar. */
export function NoteForm({ subject, ...props }: NoteFormProps) {
  const [note, change] = useDraft<Note>('note', [props.title, subject], { text: '', images: [] });
  return (
    <View style={local.page}>
      <SheetBar title={props.title} side="right" />
      {/* The note is missing until its draft has been read. */}
      {note && <Form {...props} note={note} change={change} />}
    </View>
  );
}

interface FormProps extends Omit<NoteFormProps, 'title' | 'subject'> {
  note: Note;
  change: (part: Partial<Note>) => void;
}

function Form({
  note,
  change,
  hint,
  placeholder = '请输入备注信息...',
  maxLength,
  picturesHint,
  maxPictures,
  submitText = '提交',
  onMissing,
  question,
  send,
  closesAfterError,
}: FormProps) {
  const { contentHost } = useLaunch();
  const [save, isSaving] = useSaving(send, { closesAfterError });
  const [submit] = useAsyncAction(async () => {
    if (onMissing && !note.text) return onMissing();
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await save(note);
  });

  return (
    <ScrollView contentContainerStyle={local.content}>
      <View style={local.card}>
        {typeof hint === 'string' ? <Text style={local.hint}>{hint}</Text> : hint}
        <TextInput
          multiline
          value={note.text}
          onChangeText={(text) => change({ text })}
          placeholder={placeholder}
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          accessibilityLabel={placeholder}
          maxLength={maxLength}
          submitBehavior="newline"
          clearButtonMode="while-editing"
          underlineColorAndroid={Theme.TRANSPARENT}
          textAlignVertical="top"
          style={local.text}
        />
        {!!picturesHint && (
          <>
            <Text style={local.hint}>{picturesHint}</Text>
            <RNImage
              images={note.images}
              contentHost={contentHost}
              maxCount={maxPictures}
              onChange={(images) => change({ images })}
              style={local.pictures}
            />
          </>
        )}
      </View>
      <Button
        round
        size="small"
        text={submitText}
        color={Theme.DEPUTY_COLOR}
        disabled={isSaving}
        onPress={submit}
        style={local.submit}
      />
    </ScrollView>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR },
  content: { padding: Theme.PADDING_SM, paddingBottom: 40 },
  card: {
    padding: Theme.PADDING_MD,
    gap: Theme.V_SPACING_MD,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
    ...Platform.select({
      android: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#dadada', elevation: 3 },
    }),
  },
  hint: { fontSize: 14, lineHeight: Theme.LINE_HEIGHT_MD, color: '#4D4D4D' },
  text: {
    height: 80,
    padding: Theme.PADDING_SM,
    borderRadius: 4,
    fontSize: 15,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
    backgroundColor: '#ebeef2',
  },
  pictures: { paddingLeft: 0, marginBottom: 0 },
  submit: { marginTop: Theme.PADDING_LG, marginHorizontal: 2 },
});
