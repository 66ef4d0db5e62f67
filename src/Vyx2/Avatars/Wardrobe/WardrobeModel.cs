using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The current state of the wardrobe. The wardrobe's components communicate only through this model and through events.</summary>
public sealed class WardrobeModel : ConfigAsset
{
    public event Action? SelectedTabUpdated;

    public event Action? CurrentModeUpdated;

    public enum Mode
    {
        Dressingroom = 0,
        Shop = 1,
    }

    public enum Tab
    {
        Clothes = 0,
        Beauty = 1,
        Looks = 2,
    }

    public static WardrobeModel Instance => App.Resources.Load<WardrobeModel>("config/WardrobeModel");

    /// <summary>The template with all objects that the scene contains while the wardrobe is open.</summary>
    public Template Visuals { get; set; } = null!;

    /// <summary>The mode in which the wardrobe was opened.</summary>
    public Mode InitialMode { get; set; }

    public Mode CurrentMode { get; set; }

    public Tab SelectedTab { get; set; }

    public ShopConfig? CurrentShop { get; set; }

    public ShopConfig? PreviousShop { get; set; }

    public bool AvatarPreviewInitialized { get; set; }

    public void RaiseSelectedTabUpdated() => SelectedTabUpdated?.Invoke();

    public void RaiseCurrentModeUpdated() => CurrentModeUpdated?.Invoke();
}
