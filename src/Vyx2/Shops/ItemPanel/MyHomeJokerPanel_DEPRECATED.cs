/*
 * Shows the picture and price of the selected home prop, with buttons to flip or delete it. Open
 * returns the live panel or opens one. SetupComponents fills the button fields and wires their
 * clicks; after that ShowItem, ShowUnownedItem and Refresh all end in Show. Flip and delete go to
 * the editor held by CurrentMyHomeEditor. Live holds the panel from OnAwake until OnDisposed.
 */
using Vyx2.Account;
using Vyx2.Assets;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel for the selected piece of furniture in the home that is being edited.</summary>
public sealed class MyHomeJokerPanel_DEPRECATED : InWorldJokerPanel
{
    private const string Picture = "15159318-e16a-428d-8d20-9b858f1797d0";
    private const string BuyButton = "96f2a423-e2ee-4dc6-b8bf-64c740d99973";
    private const string FlipButton = "6ee89439-8d27-4cae-a060-bf662284cb1f";
    private const string DeleteButton = "7ea58fa9-795b-489e-922c-326520e1f1b1";
    private const string Buying = "d3383d9e-a812-4612-8a39-976ce4241c0c";
    private const string Colors = "9fee5f9b-93d8-4495-8468-7603fff729be";

    private static readonly StaticState<MyHomeJokerPanel_DEPRECATED?> Live = new(() => null);

    private VYX2GameContentSnapshotUI snapshot = null!;
    private ButtonUI buyButton = null!;
    private ButtonUI flipButton = null!;
    private ButtonUI deleteButton = null!;
    private RoomProp? currentItem;

    public static MyHomeJokerPanel_DEPRECATED? Instance => Live.Value.OrNull();

    public int TimesEnabled { get; private set; }

    public static MyHomeJokerPanel_DEPRECATED Open()
    {
        var panel = Instance ?? Managers.UIManager.Open<MyHomeJokerPanel_DEPRECATED>("Main UI");
        // A reused panel is recorded too, since another panel may have been opened last in the
        // meantime.
        Managers.GlobalValuesManager.Set<LastOpenedUILoadable>(panel);
        return panel;
    }

    public static async Task<VYXItemRelation?> GetInventoryItem(string inventoryId, CancellationToken token = default)
    {
        var owned = await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, [inventoryId], gameId: null, token);
        // Null covers both an empty answer and a first entry of another class; further entries are
        // ignored.
        return owned is [VYXItemRelation item, ..] ? item : null;
    }

    public void ShowItem(RoomProp roomProp, bool doBumpAnimation)
    {
        // Compared before currentItem is overwritten, as afterwards it would be false for every
        // prop. Showing the same prop twice in a row with doBumpAnimation true therefore does not
        // bump the second time.
        var isAnother = roomProp != currentItem;
        currentItem = roomProp;
        Show(roomProp.Model?.ItemRelation, doBumpAnimation && isAnother);
    }

    public override void ShowUnownedItem(VYXItemRelation shopItem, bool doBumpAnimation) => Show(shopItem, doBumpAnimation);

    public void Refresh()
    {
        if (currentItem.IsAlive())
            ShowItem(currentItem, doBumpAnimation: false);
    }

    /// <summary>
    /// Needs SetupComponents to have run, because the button fields are null until then.
    /// </summary>
    public void PropIsLoaded(bool isLoaded) => buyButton.IsInteractable = flipButton.IsInteractable = deleteButton.IsInteractable = isLoaded;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "my_home_joker_panel";
        Live.Value = this;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TimesEnabled++;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        snapshot = Part<VYX2GameContentSnapshotUI>(Picture);
        buyButton = Part<ButtonUI>(BuyButton);
        buyButton.Clicked += () => AudioMappingController.Instance.PlaySound("btn_buy_joker_panel");
        flipButton = Part<ButtonUI>(FlipButton);
        // The editor is looked up at click time, so the button follows a change of editor and does
        // nothing without one.
        flipButton.Clicked += () => CurrentMyHomeEditor.Value?.Flip();
        deleteButton = Part<ButtonUI>(DeleteButton);
        deleteButton.Clicked += Delete;
    }

    protected override void OnDisposed()
    {
        // A newer panel may have registered itself already; clearing Live regardless would make
        // Instance lose it.
        if (Live.Value == this)
            Live.Value = null;
        base.OnDisposed();
    }

    private void Show(VYXItemRelation? item, bool bumps)
    {
        if (bumps)
            DoBumpAnimation();
        if (item is null)
            snapshot.Clean();
        else
            snapshot.Show(item);

        // Owned and free items get no price: for a listed item with the Free tag, IsOwnedOrFree is
        // true, so IsPurchasable is false and the Buying part is hidden. IsPurchasable also
        // guarantees that Listing is not null here.
        var price = item?.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false) == true ? item.Listing!.Price : null;
        Part(Buying).SceneObject.SetActive(price is not null);
        Part(Colors).Visible = false;
        if (price is not null)
            buyButton.ShowPrice(price.Currency, price.Text());
    }

    private void Delete()
    {
        CurrentMyHomeEditor.Value?.DeleteSelected();
        Hide(withTransition: true);
    }
}
