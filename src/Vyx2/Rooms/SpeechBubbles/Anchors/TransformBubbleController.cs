using System.Numerics;

namespace Vyx2.Rooms;

public sealed class TransformBubbleController(Transform transform, Vector3 offset) : SpeechBubbleControllerBase
{
    public override string UniqueId { get; } = $"transform_{transform.InstanceId}";

    protected override Vector3? WorldPosition => transform.OrNull()?.Position + offset;
}
