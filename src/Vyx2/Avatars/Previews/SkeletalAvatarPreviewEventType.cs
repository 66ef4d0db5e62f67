/*
 * Names what SkeletalAvatarPreviewEvent can report; SkeletalAvatarPreview publishes Initialized
 * after showing its first outfit.
 */
namespace Vyx2.Avatars;

public enum SkeletalAvatarPreviewEventType
{
    Initialized = 0,
    Clicked = 1,
    PreviewsGenerated = 2,
    Saved = 3,
}
