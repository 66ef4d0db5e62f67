using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>What the wardrobe shows now. Its parts know each other only through this and through events.</summary>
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

    /// <summary>All that stands in the scene while the wardrobe is open.</summary>
    public Template Visuals { get; set; } = null!;

    /// <summary>The mode in which it was opened.</summary>
    public Mode InitialMode { get; set; }

    public Mode CurrentMode { get; set; }

    public Tab SelectedTab { get; set; }

    public ShopConfig? CurrentShop { get; set; }

    public ShopConfig? PreviousShop { get; set; }

    public bool AvatarPreviewInitialized { get; set; }

    public void RaiseSelectedTabUpdated() => SelectedTabUpdated?.Invoke();

    public void RaiseCurrentModeUpdated() => CurrentModeUpdated?.Invoke();
}
