using Vyx2.Core;

namespace Vyx2.Avatars;

/// <summary>Closes the wardrobe feature if the wardrobe requests it, if the avatar cannot be loaded, or if the scene is destroyed.</summary>
public sealed class WardrobeFeatureManager : ZephraBehaviour
{
    private WardrobeFeature? feature;

    [Authored]
    private AvatarPreview AvatarPreview { get; set; } = null!;

    public void CloseFeature()
    {
        if (FeatureManager.Instance.TryGetFirstInstanceOf<WardrobeFeature>(out var open) && open == (feature ?? open))
            open.Close();
    }

    protected override void OnAwake()
    {
        this.Listen<WardrobeUIEvent>(HandleUIEvent);
        AvatarPreview.LoadFailed += CloseFeature;
    }

    /// <summary>Remembers the feature to which this object belongs, so that it does not close another wardrobe that opens later.</summary>
    protected override void OnStart() => FeatureManager.Instance.TryGetFirstInstanceOf(out feature);

    protected override void OnDestroyed()
    {
        if (!App.Lifecycle.IsQuitting)
            CloseFeature();
    }

    private void HandleUIEvent(WardrobeUIEvent e)
    {
        if (e.Type == WardrobeUIEvent.EventType.CloseRequested)
            CloseFeature();
    }
}
