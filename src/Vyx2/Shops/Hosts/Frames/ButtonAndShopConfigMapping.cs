/*
 * Holds the authored names for one shop button and, after Initialize, the parts found under those
 * names. The owner looks up the parts, passes them in and listens to Clicked, which hands over the
 * whole mapping so that one handler can serve many buttons. Dispose ends the connection to the
 * button.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Connects a button of a layout with the shop that it opens.</summary>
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
        // Exactly one of the two images is active after each call, provided that both were found.
        set
        {
            selectedImage?.SceneObject.SetActive(value);
            unselectedImage?.SceneObject.SetActive(!value);
        }
    }

    /// <summary>
    /// Any part may be null if the layout lacks it; the mapping then skips that part. It starts as
    /// not selected.
    /// </summary>
    public void Initialize(ButtonUI? shopButton, UIBase? whenSelected, UIBase? otherwise)
    {
        button = shopButton;
        selectedImage = whenSelected;
        unselectedImage = otherwise;
        button?.Clicked += OnClicked;
        IsSelected = false;
    }

    /// <summary>Shows or hides the button's parent, and thus also everything beside the button.</summary>
    public void SetVisibility(bool isVisible) => button.OrNull()?.Transform.Parent?.SceneObject.SetActive(isVisible);

    public void Dispose() => button?.Clicked -= OnClicked;

    private void OnClicked() => Clicked?.Invoke(this);
}
