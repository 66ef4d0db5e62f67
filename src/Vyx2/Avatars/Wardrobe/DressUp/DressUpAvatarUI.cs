using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The layout of a dress-up shop. It is the same as the wardrobe's.</summary>
public sealed class DressUpAvatarUI : UILoadable
{
    public DressUpAvatarUI() => (ResourceId, Id) = (WardrobeLayout.ResourceId, WardrobeLayout.Id);

    public static DressUpAvatarUI Open() => Managers.UIManager.Open<DressUpAvatarUI>(nameof(UIConfig.FixedLayers.Back), fadeInOnShow: false);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        SceneObject.AddComponent<SquareWindowFitter>();
    }
}
