/*
 * Connects a GenericShopController with the InWorldShop on the same object. Initialize puts a
 * basket into the global values and starts loading, after which InitializeShopItems creates the
 * slots and pairs them with the listings. Clicks on a slot are passed on through OnItemClicked.
 * Dispose stops the loading, detaches from the slots and takes the basket back.
 */
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Fills the slots of an <see cref="InWorldShop"/>. It shows the same shop all the time, so it cannot be replaced or reloaded.</summary>
public class InWorldShopHandler : ShopHandlerBase
{
    private const int PageSize = 100;

    /// <summary>
    /// Cancelled by Dispose, so that loading ends with the handler.
    /// </summary>
    private readonly CancellationTokenSource work = new();
    private InWorldShop inWorldShop = null!;
    /// <summary>
    /// Kept so that Dispose can tell its own basket from that of another shop.
    /// </summary>
    private BasketModel? basket;

    public override void Initialize(GenericShopController host, string shopConfigNameOrLookUpId, RectTransform? shopContainer, bool useTweenForFirstShopSwitch)
    {
        // Must be set before Open starts, which uses it both for filling the slots and for closing
        // after an error.
        inWorldShop = host.Get<InWorldShop>()!;
        Managers.GlobalValuesManager.Set<CurrentBasket>(basket = new BasketModel("InWorldShop_" + shopConfigNameOrLookUpId));
        Open(shopConfigNameOrLookUpId, work.Token).Detach("InWorldShopHandler broke");
    }

    public override void Show(bool useTween) => SetVisibility(true);

    public override void Hide(Action onComplete, bool useTween) => throw new NotSupportedException("A shop in the world cannot make way for another one.");

    public override void Minimize() => throw new NotSupportedException("A shop in the world has one size.");

    public override void SetVisibility(bool isVisible) => inWorldShop.SceneObject.SetActive(isVisible);

    /// <summary>
    /// Does nothing instead of throwing, so a general request to reload leaves the items as they
    /// are.
    /// </summary>
    public override void Reload()
    {
    }

    public override ColorPalette[]? CurrentColorPalettes() => throw new NotSupportedException("A shop in the world has no palettes of its own.");

    public override void Dispose()
    {
        work.Cancel();
        // If the shop object is already destroyed, the list is empty and there is nothing to
        // detach.
        foreach (var slot in inWorldShop.OrNull()?.ItemRenderers ?? [])
            slot.Clicked -= OnClickedItemRenderer;
        // Another shop may have set its own basket since, which must stay.
        if (Managers.GlobalValuesManager.Get<CurrentBasket, BasketModel>() == basket)
            Managers.GlobalValuesManager.Set<CurrentBasket>(null);
    }

    protected virtual void InitializeShopItems(IReadOnlyList<IItemRelation> itemRelations)
    {
        // Has to run before the count is compared, because it may create slots.
        inWorldShop.Initialize(itemRelations.Count);
        if (inWorldShop.ItemRenderers.Count != itemRelations.Count)
            Report.Error("A stand has more or fewer places than things to sell");
        // Zip stops at the shorter list. With 6 slots and 8 items, the last two items are not
        // shown; with 8 slots and 6 items, the last two slots are left untouched.
        foreach (var (slot, item) in inWorldShop.ItemRenderers.Zip(itemRelations))
        {
            slot.SetItemRelation(item);
            slot.Clicked += OnClickedItemRenderer;
        }
    }

    protected void OnClickedItemRenderer(InWorldShopItemRenderer slot)
    {
        if (slot.ItemRelation is VYXItemRelation item)
            OnItemClicked(item);
    }

    /// <summary>Loads and shows the shop's items. If that fails, shows an error and closes the shop.</summary>
    private async Task Open(string lookUpId, CancellationToken token)
    {
        try
        {
            await LoadShop(lookUpId, token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            // The shop may have been destroyed while its items were loading.
            inWorldShop.OrNull()?.Close();
            throw;
        }
    }

    private async Task LoadShop(string lookUpId, CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(lookUpId, gameId: null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, tagIds: null, page: 1, PageSize, token);
        InitializeShopItems(listings);
    }
}
