namespace Vyx2.Avatars;

/// <summary>The avatar of the dressing room. Clicks on it are ignored while the player composes a look.</summary>
public sealed class DressingRoomSkeletalAvatarPreview : WardrobeAvatarPreview
{
    public DressingRoomLooks? Looks { get; set; }

    [Authored]
    private AvatarPreviewButton AvatarPreviewButton { get; set; } = null!;

    public void SetClickable(bool isClickable) => AvatarPreviewButton.Enabled = isClickable;

    protected override void OnDimensionsChanged(PixelSize screenSize)
    {
        base.OnDimensionsChanged(screenSize);
        Looks.OrNull()?.OnDimensionsChanged(screenSize);
    }
}
