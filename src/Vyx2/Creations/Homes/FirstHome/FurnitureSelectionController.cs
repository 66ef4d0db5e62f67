/*
 * Sells the player one piece from each group of furniture. Setup loads the listings into groups, a
 * clicked piece arrives as an event and replaces the choice in its group, and the done button puts
 * the chosen pieces into the basket and buys them. OnDone follows a successful purchase, and
 * FirstHomeSelectionSequence waits for it before closing the screen and the shop.
 * HasTakenFurniture loads the listings without a screen, to tell whether this step can be left
 * out.
 */
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the player choose and buy his first furniture. The code that opens it puts the shop into <see cref="ShopContainerId"/>.</summary>
public sealed class FurnitureSelectionController : UILoadable
{
    public const string LoadableId = "74dbbc8b-0f35-4f7a-8463-8177978445a0";
    public const string ShopConfigName = "first_furniture_selection_shop";
    public const string ShopContainerId = "8bb4a2c6-6e73-4f3c-acef-069df84d8a5d";
    /// <summary>
    /// Only page 1 is requested, so the groups are made from the first 100 listings at most.
    /// </summary>
    private const int PageSize = 100;

    private static readonly StaticState<FurnitureSelectionController?> Open = new(() => null);

    /// <summary>
    /// Empty until the listings arrive: a click before that chooses nothing, and Buy sees that it
    /// has to load them.
    /// </summary>
    private FurnitureGroups groups = new([]);
    private ButtonUI? doneButton;

    /// <summary>Raised when the furniture has been bought.</summary>
    public event Action? OnDone;

    public static FurnitureSelectionController? Instance => Open.Value;

    /// <summary>
    /// Whether the player has taken his first furniture already, because he was interrupted while moving in. The shop gives him no other for
    /// nothing.
    /// </summary>
    public static async Task<bool> HasTakenFurniture(CancellationToken token)
    {
        var furniture = await LoadFurniture(token);
        // With six pieces in two groups, he must own one of the first three and one of the last
        // three. If no furniture was found the answer is false.
        return new FurnitureGroups(furniture).HaveOneEachOf(await Belongings.FindOwned(furniture, token));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Open.Value = this;
        this.Listen<FirstFurnitureSelectionItemClickedEvent>(OnClickedItemRenderer);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        doneButton = this.OnClick("first-furniture-done", () => Buy().Detach("The first furniture could not be bought"));
        SomebodyElseButton.PutInto(GetComponentByName<ContainerUI>("Next player")!.GetRectTransform());
        LoadShopData().Detach("The first furniture could not be loaded");
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_5_ChooseFurniture);
    }

    protected override void OnDisposed()
    {
        // A newer screen may have taken this place already and must keep it.
        if (Instance == this)
            Open.Value = null;
        OnDone = null;
        // This static reference would otherwise outlive the screen.
        FirstFurnitureSelectionItemRenderer.LatestClickedRenderer = null;
        base.OnDisposed();
    }

    private static async Task<List<VYXItemRelation>> LoadFurniture(CancellationToken token)
    {
        if (Managers.ShopConfigManager.GetShopConfig(ShopConfigName)?.Categories is not [{ Settings: ShopProviderSettings settings }, ..])
            return [];

        var shop = await Services.Require<IManagedShopService>().LookUpShop(settings.ShopLookUp, gameId: null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, settings.TagIds, page: 1, PageSize, token);
        // Other listings are dropped before grouping, and the order of the rest decides the
        // groups: seven pieces give groups of 3, 3 and 1.
        return [.. listings.OfType<VYXItemRelation>()];
    }

    private async Task LoadShopData() => groups = new FurnitureGroups(await LoadFurniture(Lifetime));

    private void OnClickedItemRenderer(FirstFurnitureSelectionItemClickedEvent e)
    {
        // Choose marks the piece as used and unmarks its neighbours. If it belongs to no group,
        // the selection stays as it was.
        if (FirstFurnitureSelectionItemRenderer.LatestClickedRenderer?.GetItemRelation() is { } piece && groups.Choose(piece))
            Selection.Item = piece;
    }

    private async Task Buy()
    {
        var isBought = false;
        // Keeps a second click from starting another purchase. The button comes back only if
        // nothing was bought, so that the player can try again.
        doneButton?.SetEnabled(false);
        try
        {
            // The furniture may have failed to load when the screen opened.
            if (!groups.Chosen.Any())
                await LoadShopData();

            // The shop provides the basket, and it loads a moment later than this screen.
            await App.Loop.Until(static () => Managers.GlobalValuesManager.Get<CurrentBasket, BasketModel>() is not null, Lifetime);
            var basket = PurchaseGates.CurrentBasket();
            // Whatever an earlier attempt or the shop left in the basket would be bought too.
            basket.RemoveAllModels();
            foreach (var piece in groups.Chosen)
                basket.AddModel(piece);
            // Closing the screen does not cancel a purchase that has begun, unlike the waits
            // above. A null or empty result counts as not bought.
            isBought = await basket.BuyAllItems(CancellationToken.None) is { Count: > 0 };
        }
        finally
        {
            doneButton.OrNull()?.SetEnabled(!isBought);
        }

        if (!isBought)
            return;

        // Receivers may close this screen, so the quest step after them does not depend on its
        // Lifetime.
        Receivers.Tell(OnDone, static receiver => receiver());
        await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_6_FurnitureSelectionDone);
    }
}
