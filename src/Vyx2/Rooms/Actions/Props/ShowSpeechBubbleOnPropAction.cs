/*
 * Holds the translation key of the text, not the text itself. Black on white is the default.
 */
using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(ShowSpeechBubbleOnPropAction))]
public sealed class ShowSpeechBubbleOnPropAction : RoomAction
{
    public string? LocalizationID;
    public Vector3 PositionOffset;
    public string FontColor = "#000000";
    public string BubbleColor = "#FFFFFF";
}
