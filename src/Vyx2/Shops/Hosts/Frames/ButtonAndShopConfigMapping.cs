using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A button of a layout, and the shop that it shows.</summary>
[Authored]
public sealed class ButtonAndShopConfigMapping : IDisposable
{
    private ButtonUI? button;
    private UIBase? selectedImage;
    private UIBase? unselectedImage;

    public event Action<ButtonAndShopConfigMapping>? Clicked;

    public string ButtonName { get; init; } = "";

    public string ShopConfigName { get; init; } = "";

    public string SelectedImageName { get; init; } = "";

    public string UnselectedImageName { get; init; } = "";

    public bool UseTween { get; init; }

    [NotAuthored]
    public bool IsSelected
    {
        set
        {
            selectedImage?.SceneObject.SetActive(value);
            unselectedImage?.SceneObject.SetActive(!value);
        }
    }

    public void Initialize(ButtonUI? shopButton, UIBase? whenSelected, UIBase? otherwise)
    {
        button = shopButton;
        selectedImage = whenSelected;
        unselectedImage = otherwise;
        button?.Clicked += OnClicked;
        IsSelected = false;
    }

    /// <summary>Concerns all that stands beside the button too.</summary>
    public void SetVisibility(bool isVisible) => button.OrNull()?.Transform.Parent?.SceneObject.SetActive(isVisible);

    public void Dispose() => button?.Clicked -= OnClicked;

    private void OnClicked() => Clicked?.Invoke(this);
}
