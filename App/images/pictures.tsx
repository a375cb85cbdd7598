// Every small picture by its name, for the gallery. A screen imports the file of the one that it shows, or it would load
// all of them.
export { Arrow } from './Arrow.tsx';
export { Avatar } from './Avatar.tsx';
export { CircledCheckmark } from './CircledCheckmark.tsx';
export { CircledHourGlass } from './CircledHourGlass.tsx';
export { EmailCheck } from './EmailCheck.tsx';
export { EmailSent } from './EmailSent.tsx';
export { ErrorIcon } from './ErrorIcon.tsx';
export { FaceID } from './FaceID.tsx';
export { Fingerprint } from './Fingerprint.tsx';
export { Invest } from './Invest.tsx';
export { LeftArrowThin } from './LeftArrowThin.tsx';
export { NotificationBadge } from './NotificationBadge.tsx';
export { PhoneMoney } from './PhoneMoney.tsx';
export { RightArrowThin } from './RightArrowThin.tsx';
export { Rocket } from './Rocket.tsx';
export { SearchDoc } from './SearchDoc.tsx';
export { Shutter } from './Shutter.tsx';
export { ToggleButton } from './ToggleButton.tsx';
export { TouchID } from './TouchID.tsx';
export { TovraIcon } from './TovraIcon.tsx';
export { TovraLogo } from './TovraLogo.tsx';
export { TovraLogoUS } from './TovraLogoUS.tsx';
export { TovraUSIcon } from './TovraUSIcon.tsx';
export { TovraUSLogo } from './TovraUSLogo.tsx';
export { VellarinLogo } from './VellarinLogo.tsx';
export { VideoIcon } from './VideoIcon.tsx';
