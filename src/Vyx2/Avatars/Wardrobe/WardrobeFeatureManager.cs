using Vyx2.Core;

namespace Vyx2.Avatars;

/// <summary>Closes the feature when the wardrobe asks for it, has no avatar to dress, or goes with its scene.</summary>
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

    /// <summary>From here on it leaves alone a wardrobe that is opened before this one is gone.</summary>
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
