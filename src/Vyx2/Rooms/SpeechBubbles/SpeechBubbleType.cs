/*
 * Serves as the key for templates in SpeechBubbleConfig; the default value 0 names no kind.
 */
namespace Vyx2.Rooms;

public enum SpeechBubbleType
{
    Basic = 1,
    ImageInsteadOfText = 2,
}
