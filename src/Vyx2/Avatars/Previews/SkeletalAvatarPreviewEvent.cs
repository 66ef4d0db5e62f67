namespace Vyx2.Avatars;

public enum SkeletalAvatarPreviewEventType
{
    Initialized = 0,
    Clicked = 1,
    PreviewsGenerated = 2,
    Saved = 3,
}

/// <summary>Something has become of the avatar that is being dressed.</summary>
public sealed class SkeletalAvatarPreviewEvent(SkeletalAvatarPreviewEventType type) : EventBase
{
    public SkeletalAvatarPreviewEventType Type { get; } = type;
}
