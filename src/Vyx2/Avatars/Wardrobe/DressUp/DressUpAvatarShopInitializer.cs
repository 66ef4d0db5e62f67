using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Starts a dress-up shop that a feature has created from a template. The whole template is destroyed when the shop closes.</summary>
public sealed class DressUpAvatarShopInitializer : ShopInitializer
{
    public bool HasCreateLooksButton { get; set; }

    public bool HasFavoritesButton { get; set; }

    /// <summary>The gender whose items the shop sells.</summary>
    public string? Gender { get; private set; }

    public void Initialize(string startShopLabel1, string startShopLabel2, string shopConfigPostfix, string gender)
    {
        Gender = gender;
        this.GetInChildren<DressUpShopToAvatarBinder>()!.GetDestroyObserver().AddListener(OnShopDestroyed);
        this.GetInChildren<DressUpAvatarJokerPanelController>()!.HasFavoritesToggle = HasFavoritesButton;
        LoadShop(startShopLabel1, startShopLabel2, shopConfigPostfix);
        ((DressUpAvatarLayoutController)Layout!).SetupDressUpUI(HasCreateLooksButton, HasFavoritesButton);
    }

    private void OnShopDestroyed() => this.OrNull()?.SceneObject.Destroy();
}
