/*
 * Holds a bubble slightly above an avatar's head, with a key made from the avatar's id.
 */
using System.Numerics;

namespace Vyx2.Rooms;

public sealed class AvatarSpeechBubbleController(IsometricViewer isometricRoom, int avatarId) : SpeechBubbleControllerBase
{
    private static readonly Vector3 BubbleOffset = new(0f, 0.4f, 0f);

    public int AvatarId => avatarId;

    public override string UniqueId { get; } = $"avatar_{avatarId}";

    protected override Vector3? WorldPosition
    {
        get
        {
            var head = isometricRoom.GetAvatarHeadPosition(avatarId);
            // A head at exactly zero counts as no avatar; null makes UpdatePosition remove the
            // bubble.
            return head == Vector3.Zero ? null : head + BubbleOffset;
        }
    }
}
