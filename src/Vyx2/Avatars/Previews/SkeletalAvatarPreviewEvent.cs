namespace Vyx2.Avatars;

/// <summary>Reports a change of the avatar that is being dressed, for example that it was loaded, clicked or saved.</summary>
public sealed class SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType type) : EventBase
{
    public SkeletalAvatarPreviewEventType Type { get; } = type;
}
