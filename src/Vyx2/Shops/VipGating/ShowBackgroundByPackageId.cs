using Engine.UI;

namespace Vyx2.Shops;

/// <summary>Sets the background of a card that can show different packages. Each package has its own background.</summary>
public sealed class ShowBackgroundByPackageId : Component
{
    [Authored]
    private Image Image { get; set; } = null!;

    [Authored]
    private List<BackgroundByPackageId> Backgrounds { get; set; } = [];

    public void SetPackageBackground(string packageId)
    {
        if (Backgrounds.Find(entry => entry.PackageId == packageId) is { } found)
            Image.Sprite = found.Background;
    }
}
