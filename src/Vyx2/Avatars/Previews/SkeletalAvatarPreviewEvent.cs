namespace Vyx2.Avatars;

/// <summary>Something has become of the avatar that is being dressed.</summary>
public sealed class SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType type) : EventBase
{
    public SkeletalAvatarPreviewEventType Type { get; } = type;
}
