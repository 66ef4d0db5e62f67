using Engine.UI;
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Opens the screen of a shop in a container, and closes it when it is disposed.</summary>
public sealed class ShopLoaderWithContainingLayout : IDisposable
{
    public ShopLoaderWithContainingLayout(
        string shopConfigName, RectTransform container, bool isGenderSpecific, bool beginLoadImmediately, IReadOnlyList<string>? extraShopFilters)
    {
        if (Managers.ShopConfigManager.GetShopConfig(shopConfigName) is not { } config)
        {
            ServiceLocator.GetInstance<ILogIt>().LogError("SimpleShopLoader.LoadShop failed", $"There is no shop {shopConfigName}.");
            return;
        }

        var gender = isGenderSpecific ? CurrentAvatarGenderTagId.GetGenderShopTag(MyProfile.Instance.Attributes?.Gender) : [];
        ShopController = ShopController.Open(config, [.. extraShopFilters ?? [], .. gender], beginLoadImmediately);
        ShopController.Transform.SetParent(container, keepWorldPlacement: false);
        ShopController.Loaded += _ =>
        {
            HasLoaded = true;
            OnLoaded?.Invoke();
        };
    }

    /// <summary>Not for a screen that was in memory: ask <see cref="HasLoaded"/> first.</summary>
    public event Action? OnLoaded;

    public ShopController? ShopController { get; private set; }

    public bool HasLoaded { get; private set; }

    public void Reload() => ShopController?.LoadItemsForSelectedCategories().Detach("SimpleShopLoader.ReloadShop failed");

    public void Dispose()
    {
        ShopController.OrNull()?.Close();
        (ShopController, OnLoaded) = (null, null);
    }
}
