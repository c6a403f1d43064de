import { call, put, take } from 'redux-saga/effects';
import { noop } from '#shell/common/noop.ts';
import { Clipboard, FileStorage, inSavingOrder } from '#shell/services/device.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, fields, noFields } from '#store/actions.ts';
import { flag, type Id, record, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { slice } from '#store/slices.ts';
import { closingPicture, openingPicture } from './album_frames';
import {
  isVideoTask,
  ProductSharingTaskApi,
  type ProductSharingTaskImage,
  type ProductSharingTaskRecord,
  productSharingTasksPart,
  shareText,
  taskOf,
} from './product_sharing_tasks';

export const SaveResourcesAction = actionGroup({
  saveProductSharingTaskResources: fields<{ record: ProductSharingTaskRecord }>('record'),
  saveProductSharingTaskResourcesProgress: fields<{ index: number }>('index'),
  saveProductSharingTaskResourcesDone: noFields,
  saveProductSharingTaskResourcesFail: fields<{ error: string }>('error'),
  /** The user has closed the notice of the success. */
  saveProductSharingTaskResourcesComplete: noFields,
});

/** The progress of saving a task's pictures and videos to the phone. */
interface ResourcesCopy {
  processing: boolean;
  /** The task that is being saved or was saved last. Null once the user has closed the notice. */
  record: ProductSharingTaskRecord | null;
  /** The number of the task's pictures and videos. */
  total: number;
  /** The index of the picture or video that is being saved. */
  currentIndex: number;
  error: string | null;
}

const idle: ResourcesCopy = {
  processing: false,
  record: null,
  total: 0,
  currentIndex: 0,
  error: null,
};

export const productSharingResourcesCopy = slice(SaveResourcesAction, idle, {
  SAVE_PRODUCT_SHARING_TASK_RESOURCES: ({ processing }, { record }) =>
    processing ? {} : { ...idle, processing: true, record, total: taskOf(record).images.length },
  SAVE_PRODUCT_SHARING_TASK_RESOURCES_PROGRESS: (_, { index }) => ({ currentIndex: index }),
  SAVE_PRODUCT_SHARING_TASK_RESOURCES_DONE: () => ({ processing: false }),
  SAVE_PRODUCT_SHARING_TASK_RESOURCES_FAIL: (_, { error }) => ({ processing: false, error }),
  SAVE_PRODUCT_SHARING_TASK_RESOURCES_COMPLETE: () => idle,
});

/** `data` is the picture in base64. */
const picture = record({ success: flag, data: text });
const drawProduct = endpoint<ProductSharingTaskImage>(
  null,
  'GET /api/group_statistics/product_sharing_task_images/{product_code}.json',
).answers(picture);
const drawCustom = endpoint<{ org_code?: string; tl_id?: Id; link?: string; id?: Id }>(
  null,
  'POST /api/group_buying/product_sharing_task_records/get_custom_img_url.json',
  { body: ['org_code', 'tl_id', 'link', 'id'] },
).answers(picture);
const readPicture = endpointAt(({ url }: ProductSharingTaskImage) => `${url}_base64.json`).answers(
  picture,
);

function requestPicture(image: ProductSharingTaskImage, record: ProductSharingTaskRecord) {
  const { org_code, tl_id } = record;
  const { img_type, link, id } = image;
  if (img_type === 'product') return drawProduct(image);
  if (img_type === 'custom') return drawCustom({ org_code, tl_id, link, id });
  return readPicture(image);
}

async function getImageBase64Code(
  image: ProductSharingTaskImage,
  record: ProductSharingTaskRecord,
): Promise<string> {
  const failure = { message: '保存图片失败' };
  const answer = await requestPicture(image, record).catch((error) => {
    const isRefusedWithoutReason = error.success === false && !error.message;
    throw isRefusedWithoutReason ? failure : error;
  });
  // Only the calls that draw a picture confirm it with `success`.
  const needsConfirmation = image.img_type === 'product' || image.img_type === 'custom';
  if (needsConfirmation && !answer.success) throw failure;
  return answer.data;
}

const saveImage = (image: string) => FileStorage.save('image', { image });

async function saveTaskFile(file: ProductSharingTaskImage, record: ProductSharingTaskRecord) {
  if (file.img_type === 'video') {
    const url = file.img_location?.source_url;
    if (!url) throw { message: '保存视频失败' };
    return FileStorage.save('video', { url });
  }
  const data = await getImageBase64Code(file, record);
  // An empty picture is skipped.
  if (data) await saveImage(data);
  // Copies the text after each picture, because the user may have copied something else meanwhile.
  await Clipboard.copy(shareText(record));
}

/** The files to save. The pictures of a task stand between an opening and a closing picture, which are base64 texts. */
function filesOf(record: ProductSharingTaskRecord): (ProductSharingTaskImage | string)[] {
  const { images } = taskOf(record);
  if (isVideoTask(record)) return images;
  return inSavingOrder([openingPicture, ...images, closingPicture]);
}

function* saveResources(record: ProductSharingTaskRecord): SagaSteps {
  try {
    let index = 0;
    for (const file of filesOf(record)) {
      if (typeof file === 'string') {
        yield call(saveImage, file);
      } else {
        yield put(SaveResourcesAction.saveProductSharingTaskResourcesProgress({ index: index++ }));
        yield call(saveTaskFile, file, record);
      }
    }
    yield call(Clipboard.copy, shareText(record));
  } catch (cause) {
    const error = asRequestError(cause).message || '下载失败，可重新试试！';
    yield put(SaveResourcesAction.saveProductSharingTaskResourcesFail({ error }));
    Notification.alert({ message: error, okText: '确认' });
    return;
  }
  // Registers the guide's check-in.
  void ProductSharingTaskApi.start({ id: record.id }).catch(noop);
  yield put(SaveResourcesAction.saveProductSharingTaskResourcesDone());
}

/** Saves one task at a time. Presses meanwhile are ignored, so that the album doesn't get every file twice. */
function* watchSaveProductSharingTaskResources(): SagaSteps {
  while (true) {
    const { record } = yield take(SaveResourcesAction.saveProductSharingTaskResources.type);
    yield call(saveResources, record);
  }
}

export const productSharingPart: StorePart = {
  parts: [productSharingTasksPart],
  reducers: { productSharingResourcesCopy },
  listeners: [watchSaveProductSharingTaskResources],
};
