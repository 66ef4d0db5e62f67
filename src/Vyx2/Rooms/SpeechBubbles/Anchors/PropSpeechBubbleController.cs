/*
 * Holds a bubble at an offset from a prop, which is looked up only once, on construction.
 */
using System.Numerics;

namespace Vyx2.Rooms;

public sealed class PropSpeechBubbleController(IsometricViewer isometricRoom, int propId, Vector3 offset) : SpeechBubbleControllerBase
{
    private readonly RoomProp? prop = isometricRoom.TryGetPropFromId(propId, out var found) ? found : null;

    public override string UniqueId { get; } = $"prop_{propId}";

    /// <summary>
    /// Without a prop the sum is null, which expires the bubble.
    /// </summary>
    protected override Vector3? WorldPosition => prop.OrNull()?.Transform.Position + offset;
}
