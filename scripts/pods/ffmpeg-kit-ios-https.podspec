# The package for React Native asks for this pod, whose files are no longer to be had. Another one has them.
Pod::Spec.new do |s|
  s.name = 'ffmpeg-kit-ios-https'
  s.version = '6.0'
  s.summary = 'FFmpeg for iOS'
  s.homepage = 'https://github.com/maitrungduc1410/ffmpegkit-ios'
  s.license = 'LGPL-3.0'
  s.author = 'Quelvor'
  s.source = { path: '.' }
  s.platform = :ios, '12.1'
  s.dependency 'ffmpeg-mobile-https', '~> 6.0'
end
