export { copyFile as copyPicture } from './files.web'
