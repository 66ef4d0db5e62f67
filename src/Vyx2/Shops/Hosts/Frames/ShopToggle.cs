using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A toggle that chooses a shop, for screens that are built from a layout.</summary>
[Authored]
public sealed class ShopToggle : IShopToggle, IDisposable
{
    private ButtonUI? button;

    public event Action<ShopToggle>? Clicked;

    /// <summary>The label of the toggle's column or row in the table of shops.</summary>
    public string MappingLabel { get; init; } = "";

    public string ButtonName { get; init; } = "";

    public string SelectedImageName { get; init; } = "";

    public bool UseTween { get; init; }

    [NotAuthored]
    public UIBase? SelectedImage { get; private set; }

    [NotAuthored]
    public ToggleGroup ToggleGroup { get; private set; }

    /// <summary>Shows or hides the button's parent, and thus also everything beside the button.</summary>
    [NotAuthored]
    public bool Visible
    {
        set => button.OrNull()?.Transform.Parent?.SceneObject.SetActive(value);
    }

    public void Initialize(ButtonUI? toggleButton, UIBase? selectedImage, ToggleGroup group)
    {
        button = toggleButton;
        SelectedImage = selectedImage;
        ToggleGroup = group;
        button?.Clicked += OnClicked;
    }

    public void Dispose() => button?.Clicked -= OnClicked;

    private void OnClicked() => Clicked?.Invoke(this);
}
