/*
 * Loads the signed-in user's to-dos and turns them into a vertical carousel that advances by
 * itself. A press passes the to-do to the shared handling, whose popup is rendered inside the
 * card. Without to-dos the card disappears, unless the load failed; then it offers a retry.
 */
import { StyleSheet, View } from 'react-native';
import { useTodoHandling } from '#apps/roles/boss_home/todo_handling.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Swiper } from '#components/picture/Swiper.tsx';
import { Text } from '#components/text/Text.tsx';
import { backlog } from '#features/boss_home/todos.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';

/** Shows the open to-dos one after another. A press opens the page where the to-do is done. */
export function TodoCarousel() {
  const { staff: user } = useLaunch();
  const { records, error, reload } = useLoaded(backlog, { user, catalog: null });
  // A to-do may have been settled on the page that the press opened, so the list is loaded again
  // on return.
  useSceneReturn(reload);
  const [handle, popup] = useTodoHandling();
  // Stays below the hooks, which must run in the same order on each render. An error with records
  // still at hand keeps the slides; an error without any leads to the retry.
  if (!records.length && !error) return null;
  // The carousel only moves with at least two slides.
  const slides = records.length === 1 ? [...records, ...records] : records;
  // Slides are keyed by index because a single to-do appears twice, and its own id would then give
  // two equal keys.
  return (
    <View style={local.card}>
      <Text style={local.label}>{'当前\n事项'}</Text>
      <View style={local.divider} />
      <View style={local.slides}>
        {slides.length ? (
          <Swiper vertical height={HEIGHT} autoplay autoplayTimeout={4} showsPagination={false}>
            {slides.map((todo, index) => (
              <Touchable key={index} onPress={() => handle(todo)} style={local.slide}>
                <Text numberOfLines={2} style={local.text}>
                  {todo.content}
                </Text>
              </Touchable>
            ))}
          </Swiper>
        ) : (
          <LoadFailed onRetry={reload} />
        )}
      </View>
      {popup}
    </View>
  );
}

/**
 * Shared by the carousel and its slides, so that one step moves by exactly one slide. It has to
 * hold two lines of text.
 */
const HEIGHT = 44;

const local = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  label: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    fontWeight: '600',
    color: Theme.CORVAN_PRIMARY_COLOR,
  },
  divider: { width: 1, height: 28, backgroundColor: Theme.BORDER_COLOR },
  slides: { flex: 1 },
  slide: { height: HEIGHT, justifyContent: 'center' },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.TEXT_COLOR,
  },
});
