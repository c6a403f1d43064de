import { type ReactNode, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { type SavingOptions, useSaving } from '#store/use_saving.ts';
import { SheetBar } from '../bars/SheetBar';
import { Button } from '../buttons/Button';
import { useOnce } from '../buttons/use_once';
import { ScrollView } from '../list/ScrollView';
import { RNImage } from '../picture/RNImage';
import { Text, TextInput } from '../text/Text';
import { interruptedOf, useTyped } from './use_typed';
import { isLong, useUnsaved } from './use_unsaved';

export interface Note {
  text: string;
  /** Content ids. */
  images: string[];
}

export interface NoteFormProps extends Pick<SavingOptions<unknown>, 'isOver'> {
  title: string;
  /** What the note is about, such as a memo: what was typed stands under no other. */
  subject: unknown;
  /** Above the text. */
  hint?: ReactNode;
  placeholder?: string;
  maxLength?: number;
  /** Above the pictures. Without it the form takes none. */
  picturesHint?: string;
  maxPictures?: number;
  submitText?: string;
  /** Tells that the text is missing; blanks count as a text. Without it a text is optional. */
  onMissing?: () => void;
  /** Asked before the note is sent. */
  question?: string;
  /** The action that sends the note, as `useSaving` takes it. */
  send: (note: Note) => { type: string };
}

const noNote: Note = { text: '', images: [] };
const isWorth = ({ text, images }: Note) => isLong(text) || images.length > 0;

const NAME = 'typed_note';

/** About which of the subjects a note was being written when the phone ended the program. */
export async function interruptedNote<Subject>(title: string, subjects: Subject[]) {
  const notes = subjects.map((subject): [string, Subject] => [title, subject]);
  return (await interruptedOf(NAME, notes))?.[1];
}

/** The whole scene in which a text is written, with pictures if need be. It has no bar of the router. */
export function NoteForm({ subject, ...props }: NoteFormProps) {
  const { typed, keep } = useTyped(NAME, [props.title, subject], noNote);
  return (
    <View style={local.page}>
      <SheetBar title={props.title} side="right" />
      {typed && <Form {...props} typed={typed} keep={keep} />}
    </View>
  );
}

interface FormProps extends Omit<NoteFormProps, 'title' | 'subject'> {
  /** What stands there already. */
  typed: Note;
  keep: (note?: Note) => void;
}

function Form({
  typed,
  keep,
  hint,
  placeholder = '请输入备注信息...',
  maxLength,
  picturesHint,
  maxPictures,
  submitText = '提交',
  onMissing,
  question,
  send,
  isOver,
}: FormProps) {
  const { contentHost } = useLaunch();
  const note = useRef(typed);
  // What stood there already wasn't typed in a moment.
  const [isWorthAsking, setWorthAsking] = useState(typed !== noNote);
  useUnsaved(isWorthAsking);
  const change = (part: Partial<Note>) => {
    note.current = { ...note.current, ...part };
    setWorthAsking(isWorth(note.current));
    keep(note.current);
  };
  const [save, isSaving] = useSaving(send, {
    saved: () => keep(),
    // What was typed can still be copied.
    isOver: (error) =>
      !note.current.text.trim() && !note.current.images.length && !!isOver?.(error),
  });
  const [submit] = useOnce(async () => {
    if (onMissing && !note.current.text) return onMissing();
    if (question && !(await Notification.confirm({ message: question, okText: '确定' }))) return;
    await save(note.current);
  });

  return (
    <ScrollView contentContainerStyle={local.content}>
      <View style={local.card}>
        {typeof hint === 'string' ? <Text style={local.hint}>{hint}</Text> : hint}
        <TextInput
          multiline
          defaultValue={typed.text}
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
              images={typed.images}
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
