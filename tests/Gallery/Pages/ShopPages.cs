/*
 * Shows shop cells, item panels and purchase popups outside the shops that normally host them.
 * ShowCells, ShowPanels and ShowBuyOrRemove lay their content on a panel made by Ground, and the
 * first two load each part through the private Open method. ShowNewThings works without a ground:
 * it registers the services and the session that its popup needs, then waits for the popup to
 * load. Items come from SampleItem, also through AnyItems, which answers lookups for any id.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Vyx2.Rewards;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The parts of shops that only editors host.</summary>
internal static class ShopPages
{
    public static async Task ShowCells()
    {
        var ground = Ground(960f, 900f);
        // Injections and the experience model are put in place before the first cell opens, so
        // that cells find them while they load.
        Managers.SetupInjections(ServiceLocator.GetInstance<IInjector>());
        DataModels.Instance.Add(new Zephra.Rewards.Experience());
        (Type Cell, VYXItemRelation Item)[] cells =
        [
            (typeof(MyHomePropShopOwnedItemRenderer), SampleItem.Of("rose")), (typeof(MyHomePropShopUnownedItemRenderer), SampleItem.Of("balloon", 60, tag: "576")),
            (typeof(ArtbookShopOwnedItemRenderer), SampleItem.Of("tea")), (typeof(ArtbookShopUnownedItemRenderer), SampleItem.Of("pet_dragon", 9, Currencies.Hard, "577")),
            (typeof(ArtbookShopUnownedWidgetRenderer), SampleItem.Of("pinwheel", 0)), (typeof(ArtbookShopUnownedShapeRenderer), SampleItem.Of("doughnut", 0)),
            (typeof(ClothesShopItemRendererLoadable), SampleItem.Of("bouquet", 80)), (typeof(ClothesInventoryItemRendererLoadable), SampleItem.Of("cocoa")),
            (typeof(MyHomeMusicShopItemRendererLoadable), SampleItem.Of("popcorn", 30)), (typeof(MusicRendererOwned), SampleItem.Of("song_picnic")),
            (typeof(MusicRendererUnowned), SampleItem.Of("song_picnic", 60)),
        ];
        foreach (var (index, (type, item)) in cells.Index())
        {
            // Four columns, 230 apart, centred on the ground, with rows 285 apart. Index 5 gives
            // column 1 and row 1, so x is 230 - 345 = -115 and y is 290 - 285 = 5. The eleven
            // cells fill three rows, and the cells open one after the other because each is
            // awaited.
            var cell = (ItemListRendererBase)await Open(type, ground, new Vector2((index % 4 * 230f) - 345f, 290f - (index / 4 * 285f)));
            cell.SetModel(item);
            (cell as InWorldShopOwnedItemRenderer)?.SetCounterText(1200);
        }
    }

    public static async Task ShowPanels()
    {
        // The first panel opens at the centre and is then moved left through the ground's first
        // child. That index holds only while nothing else is added to the ground before it.
        var ground = Ground(760f, 600f);
        ((JokerPanelView)await Open(typeof(JokerPanelForUGCEditors), ground, Vector2.Zero)).ShowItem(SampleItem.Of("balloon", 60));
        ((RectTransform)ground.Children[0]).AnchoredPosition = new Vector2(-170f, -20f);
        ((InWorldJokerPanel)await Open(typeof(MyHomeJokerPanel_DEPRECATED), ground, new Vector2(170f, -20f))).ShowUnownedItem(SampleItem.Of("bouquet", 5, Currencies.Hard), true);
    }

    public static async Task ShowBuyOrRemove()
    {
        var popup = await new ViewManager().OpenTemplateAsync<BuyOrRemovePopup>(BuyOrRemovePopup.Address, Ground(900f, 860f), default);
        popup!.ViewModel = new BuyOrRemoveViewModel(false, false, "VYX2_SHOP_WEARINGNOW", [SampleItem.Of("tea"), SampleItem.Of("rose", 40), SampleItem.Of("pet_dragon", 9, Currencies.Hard), SampleItem.Of("balloon", 60)], false);
        // Marks the third model after the popup has its view model, so the page shows one removed
        // item among the others.
        popup.ViewModel.Models[2].IsRemoved = true;
    }

    public static async Task ShowNewThings()
    {
        // All registrations come before the popup opens. The storage and item services must be in
        // place by the time it resolves the ids of the things it shows.
        Managers.SetupInjections(ServiceLocator.GetInstance<IInjector>());
        ServiceLocator.GetInstance<IInjector>().Register<IStorageService, StorageService>();
        DataModels.Instance.Add(new Zephra.Account.UserSession { Profile = new Zephra.Social.Profile("1") });
        Services.Instance.Add(new AnyItems(), typeof(IManagedItemDescriptionService));
        await Managers.ParticlesManager.InitializeAsync();
        // Only ids are given here; AnyItems turns such ids into sample items.
        IItemCollect[] things = [.. new[] { "rose", "balloon", "pet_dragon", "tea" }.Select(id => new ItemCollect { ItemTemplateLookupId = id })];
        var popup = Managers.UIManager.Open<VipItemCollectsPopup>(
            "Front", parameters: VipItemCollectsPopup.CreateParametersObject(things, "PURCHASE_DETAILS_ITEMS", "bundle_item", new PurchasedItemsCollectsHandler()));
        await App.Loop.Until(popup.IsLoaded, default);
    }

    /// <summary>
    /// Both anchors sit in the middle of the front layer, so SizeDelta is the full size and the
    /// panel stays centred at any screen size.
    /// </summary>
    private static RectTransform Ground(float width, float height)
    {
        var ground = Ink.AddImage(Managers.UIManager.GetLayer("Front")!, "art/panels/panel", "Ground").RectTransform;
        ground.AnchorMin = new Vector2(0.5f);
        ground.AnchorMax = new Vector2(0.5f);
        ground.SizeDelta = new Vector2(width, height);
        return ground;
    }

    /// <summary>
    /// Order matters: the screen loads first, is then moved under the parent without keeping its
    /// world placement, and gets its position last, which is therefore relative to the new parent.
    /// The caller casts the result to the type it asked for.
    /// </summary>
    private static async Task<UILoadable> Open(Type type, RectTransform parent, Vector2 place)
    {
        var screen = Managers.UIManager.OpenByType(type, "Front", fadeInOnShow: false);
        await App.Loop.Until(screen.IsLoaded, default);
        screen.Transform.SetParent(parent, keepWorldPlacement: false);
        screen.RectTransform.AnchoredPosition = place;
        return screen;
    }

    /// <summary>
    /// Answers item lookups from SampleItem without a server. Results are ready at once, in the
    /// order of the ids, and the cancellation token is ignored.
    /// </summary>
    private sealed class AnyItems : IManagedItemDescriptionService
    {
        public Task<IReadOnlyList<IItemRelation>> GetItemRelationsFromLookUpAsync(IEnumerable<string> ids, CancellationToken ct) =>
            Task.FromResult<IReadOnlyList<IItemRelation>>([.. ids.Select(id => SampleItem.Of(id))]);

        /// <summary>
        /// Relation ids and lookup ids are treated alike here.
        /// </summary>
        public Task<IReadOnlyList<IItemRelation>> GetItemRelationsAsync(IEnumerable<string> ids, CancellationToken ct) => GetItemRelationsFromLookUpAsync(ids, ct);

        public Task<IReadOnlyList<ItemDescription>> GetItemDescriptionAsync(IEnumerable<string> ids, CancellationToken ct) =>
            Task.FromResult<IReadOnlyList<ItemDescription>>([.. ids.Select(id => SampleItem.Of(id).Item)]);

        /// <summary>
        /// Assigns the out value first and then tests it, so the result is true exactly when an
        /// item was found.
        /// </summary>
        public bool TryGetItemDescription(string id, out ItemDescription description) => (description = SampleItem.Of(id).Item) is not null;

        public ItemDescription GetOrCreateItemDescription(ShopItem shopItem) => throw new NotSupportedException("The gallery has no shops.");

        /// <summary>
        /// Reports success without storing anything, as each lookup makes its item afresh.
        /// </summary>
        public Task<bool> TryCacheItemDescriptionsAsync(IEnumerable<string> ids, CancellationToken ct) => Task.FromResult(true);
    }
}
