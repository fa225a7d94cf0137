// A pod can't list files outside its folder, but it can include them: this compiles the installed package.
#import "../../node_modules/@wokcito/ffmpeg-kit-react-native/ios/FFmpegKitReactNativeModule.m"
