using Vyx2.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens shops. A shop that has opened stays open even if the caller cancels or fails; the caller must close it.</summary>
public static class ShopUtility
{
    /// <summary>Opens a shop in the container with the given id, which may be in any open screen.</summary>
    public static Task<ShopController> OpenShop(
        string shopConfigName, string containerId, bool isGenderSpecific, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null) =>
        OpenShop(shopConfigName, FindContainer(containerId), isGenderSpecific, cancellationToken, beginLoadImmediately, targetProfileId);

    public static Task<ShopController> OpenShop(
        string shopConfigName, RectTransform container, bool isGenderSpecific, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null) =>
        OpenShop(shopConfigName, isGenderSpecific, container, cancellationToken, beginLoadImmediately, targetProfileId);

    /// <summary>Opens a shop and returns when its screen has loaded.</summary>
    public static async Task<ShopController> OpenShop(
        string shopConfigName, bool isGenderSpecific, RectTransform container, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null)
    {
        var config = FindConfig(shopConfigName);
        var filters = isGenderSpecific ? await CurrentAvatarGenderTagId.Execute() : null;
        cancellationToken.ThrowIfCancellationRequested();
        if (!container.IsAlive())
            throw new OperationCanceledException();

        var shop = ShopController.Open(config, container, filters, beginLoadImmediately, new ShopModel { TargetProfileId = targetProfileId });
        await UntilLoaded(shop, cancellationToken);
        return shop;
    }

    /// <summary>Opens a shop in a container of the given layout. The layout is opened first if necessary.</summary>
    public static async Task<ShopController> OpenShopUsingContainingLayout(
        string shopConfigName,
        string containingLayoutId,
        string containerId,
        bool isGenderSpecific,
        CancellationToken cancellationToken,
        bool beginLoadImmediately = true,
        string? targetProfileId = null)
    {
        var layout = Managers.UIManager.GetFirstInstanceOf(containingLayoutId) ?? OpenContainingLayout(containingLayoutId);
        await UntilLoaded(layout, cancellationToken);
        var container = layout.Part(containerId).RectTransform;
        return await OpenShop(shopConfigName, isGenderSpecific, container, cancellationToken, beginLoadImmediately, targetProfileId);
    }

    /// <inheritdoc cref="PurchaseSingleItem.Execute"/>
    public static Task<VYXItemRelation?> BuyItem(VYXItemRelation shopItem) => PurchaseSingleItem.Execute(shopItem, CancellationToken.None);

    /// <summary>Returns null if the current shop has no basket to show.</summary>
    public static BasketViewController? OpenBasketForCurrentShopInContainer(string containerInstanceId)
    {
        var container = FindContainer(containerInstanceId);
        var basket = BasketViewController.Open(Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()?.GetShopConfig().BasketConfig);
        basket?.Transform.SetParent(container, keepWorldPlacement: false);
        return basket;
    }

    public static bool BasketIsOpen() => Managers.UIManager.GetFirstInstanceOf<BasketViewController>() is not null;

    public static bool ItemContainsTag(IItemRelation itemRelation, string tag) => ItemContainsTag(itemRelation.Item, tag);

    public static bool ItemContainsTag(ItemDescription itemDescription, string tag) => itemDescription.HasTag(tag);

    internal static ShopConfig FindConfig(string name) => Managers.ShopConfigManager.GetShopConfig(name) ?? throw new ArgumentException($"There is no shop {name}.");

    internal static RectTransform FindContainer(string instanceId) =>
        Managers.UIManager.GetInstance(instanceId)?.RectTransform ?? throw new ArgumentException($"No container {instanceId} is open.");

    internal static UILoadable OpenContainingLayout(string id) => Managers.UIManager.OpenById(id, nameof(UIConfig.FixedLayers.Back));

    /// <summary>Waits until the screen has loaded. If the screen is closed before, this counts as a cancellation.</summary>
    internal static async Task UntilLoaded(UILoadable screen, CancellationToken token)
    {
        while (!screen.IsLoaded())
        {
            if (screen.IsFailed())
                throw new InvalidOperationException($"{screen.ResourceId} did not load.");
            if (!screen.IsAlive())
                throw new OperationCanceledException();

            await App.Loop.NextFrame(token);
        }
    }
}
