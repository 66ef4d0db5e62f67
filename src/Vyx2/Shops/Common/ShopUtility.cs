using Vyx2.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Puts shops on the screen. One that has opened stays open when its caller cancels or fails: he closes it.</summary>
public static class ShopUtility
{
    /// <summary>Opens it in an element of any open screen.</summary>
    public static Task<ShopController> OpenShop(
        string shopConfigName, string containerId, bool isGenderSpecific, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null) =>
        OpenShop(shopConfigName, FindContainer(containerId), isGenderSpecific, cancellationToken, beginLoadImmediately, targetProfileId);

    public static Task<ShopController> OpenShop(
        string shopConfigName, RectTransform container, bool isGenderSpecific, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null) =>
        OpenShop(shopConfigName, isGenderSpecific, container, cancellationToken, beginLoadImmediately, targetProfileId);

    /// <summary>Ends when the screen of the shop has loaded.</summary>
    public static async Task<ShopController> OpenShop(
        string shopConfigName, bool isGenderSpecific, RectTransform container, CancellationToken cancellationToken, bool beginLoadImmediately = true, string? targetProfileId = null)
    {
        var config = FindConfig(shopConfigName);
        var filters = isGenderSpecific ? await CurrentAvatarGenderTagId.Execute() : null;
        cancellationToken.ThrowIfCancellationRequested();
        if (!container.IsAlive())
            throw new OperationCanceledException();

        var shop = ShopController.Open(config, filters, beginLoadImmediately, new ShopModel { TargetProfileId = targetProfileId });
        shop.Transform.SetParent(container, keepWorldPlacement: false);
        await UntilLoaded(shop, cancellationToken);
        return shop;
    }

    /// <summary>Opens the containing layout first, unless it is open.</summary>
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

    /// <summary>Null where the shop has no basket that can be shown.</summary>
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

    /// <summary>A screen that is closed meanwhile counts as a cancellation.</summary>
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
