import { View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { popupStyles } from './popup_styles';
import { SpeakerPicture } from './SpeakerPicture';

/** Shows how to prepare a speaker, and where to scan it. */
export const SpeakerSteps = () => (
  <View style={popupStyles.row}>
    <View style={popupStyles.half}>
      <Text style={popupStyles.text}>1.确认电源指示灯变绿</Text>
      <SpeakerPicture side="light" width={104} height={130} />
    </View>
    <View style={popupStyles.half}>
      <Text style={popupStyles.text}>2.扫描设备底部二维码</Text>
      <SpeakerPicture side="bottom" width={104} height={130} />
    </View>
  </View>
);
