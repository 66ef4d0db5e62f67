/*
 * Holds a bubble at an offset from a transform until that is gone.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vyx2.Rooms;

public sealed class TransformBubbleController(Transform transform, Vector3 offset) : SpeechBubbleControllerBase
{
    /// <summary>
    /// Follows object identity, so the same transform gets the same key.
    /// </summary>
    public override string UniqueId { get; } = $"transform_{RuntimeHelpers.GetHashCode(transform)}";

    protected override Vector3? WorldPosition => transform.OrNull()?.Position + offset;
}
