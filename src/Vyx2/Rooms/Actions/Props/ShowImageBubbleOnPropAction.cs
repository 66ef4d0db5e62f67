/*
 * Holds the image, offset and colour of a bubble, which is white by default.
 */
using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(ShowImageBubbleOnPropAction))]
public sealed class ShowImageBubbleOnPropAction : RoomAction
{
    public string? AssetKey;
    public Vector3 PositionOffset;
    public string BubbleColor = "#FFFFFF";
}
