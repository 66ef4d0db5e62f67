using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Hud;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Keeps the home editor's shop in step with the home: which furniture and which song are in use and selected.</summary>
public sealed partial class MyHomeShopToEditorBinder : ShopAndUGCEditorBinderBase
{
    private readonly Dictionary<VYXItemRelation, PlacedItem> itemsInUse = [];
    private readonly CancellationTokenSource work = new();
    private CancellationTokenSource? linking;
    private MyHomeEditor? observed;

    public UGCModelFactory Factory { get; set; } = null!;

    private static MyHomeEditor? Editor => CurrentMyHomeEditor.Value;

    private static MyHomeViewer Home => (MyHomeViewer)RoomViewer.Instance!;

    public override void Initialize()
    {
        base.Initialize();
        if (Editor is not { } editor)
            return;

        observed = editor;
        editor.PropSelected += OnPropSelected;
        editor.PropDeselected += OnPropDeselected;
        editor.PropDeleted += OnPropDeleted;
        editor.HomeReloaded += OnHomeReloaded;
    }

    public override void ItemRendererClicked(VYXItemRelation itemRelation)
    {
        if (itemsInUse.TryGetValue(itemRelation, out var placed))
        {
            if (itemRelation.IsSelected || placed.Prop is null)
                Editor!.Deselect();
            else
                Editor!.SelectProp(placed.Prop.Id);
        }
        else if (itemRelation is MusicItemRelation song)
        {
            SetMusic(song).Detach("A home did not get its song");
        }
        else if (FindUnlinked(itemRelation) is { } standing)
        {
            Editor!.SelectProp(standing.Id);
        }
        else
        {
            AddNewProp(itemRelation, isPulled: false).Detach("A piece of furniture could not be put into the home");
        }
    }

    /// <summary>The colours lie over the shop that the player wants to see.</summary>
    public override void ShopChanged() => EventBus.Instance.Publish(new CloseColorPickerViewEvent());

    public override bool IsListed(VYXItemRelation itemRelation) => itemRelation is MusicItemRelation || itemsInUse.ContainsKey(itemRelation);

    /// <summary>Lets a piece of furniture follow the pressed pointer. If it is not in the room yet, it is added.</summary>
    public void Pull(VYXItemRelation item)
    {
        if (itemsInUse.TryGetValue(item, out var placed))
        {
            if (placed.Prop is { } prop)
                Editor!.TakeHold(prop.Id);
        }
        else if (FindUnlinked(item) is { } standing)
        {
            Editor!.TakeHold(standing.Id);
        }
        else if (item is not MusicItemRelation)
        {
            AddNewProp(item, isPulled: true).Detach("Furniture was not pulled into a home");
        }
    }

    public override void RemoveButtonClicked(VYXItemRelation itemRelation)
    {
        if (itemRelation is MusicItemRelation)
            SetMusic(null).Detach("A home did not lose its song");
        else if (itemsInUse.GetValueOrDefault(itemRelation)?.Prop is { } prop)
            Editor!.DeleteProp(prop);
    }

    public override void RemoveAndReplace(VYXItemRelation itemRelation) => RemoveButtonClicked(itemRelation);

    public override void FlipButtonClicked(VYXItemRelation itemRelation) => Editor!.Flip();

    /// <summary>Replaces the shop's item by the player's own one. If its prop is still loading, the prop gets the new item afterwards.</summary>
    public override void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
        if (!itemsInUse.TryGetValue(shopItem, out var placed))
        {
            // During the purchase, the player may have removed the item, or chosen another song.
            var song = Home.MusicItemRelation?.ItemId == shopItem.ItemId ? inventoryItem as MusicItemRelation : null;
            (shopItem.IsUsed, inventoryItem.IsUsed) = (false, song is not null);
            if (song is not null)
                TakeOverSong(song);
            ReloadShop();
            Editor?.KeepPurchase();
            return;
        }

        SetItemInUse(shopItem, null);
        SetItemInUse(inventoryItem, placed);
        placed.Item = inventoryItem;
        placed.Prop?.Model!.Model = inventoryItem;
        Home.ForgetLostPlaceOf(inventoryItem.InventoryId);

        // The purchase has cleared the selection, but the player may want to go on arranging the new furniture.
        if (placed.Prop is { } prop && prop == Editor?.GetSelectedProp())
            inventoryItem.Select();
        Editor?.KeepPurchase();
    }

    public override void CategoryChanged(ShopCategoryEventData categoryData)
    {
        if (categoryData.CategoryModel.Category.Settings is TagProviderSettings settings && settings.TagIds?.Contains(ItemTags.Music) != true)
            StopListening();
    }

    protected override async Task SetupInitialSelectionAndUsage(CancellationToken token)
    {
        // The shop may open while the home still loads. What has loaded by then is linked anew with the rest.
        linking?.Cancel();
        linking = CancellationTokenSource.CreateLinkedTokenSource(token);
        token = linking.Token;

        var propsByItem = new Dictionary<string, RoomProp>();
        foreach (var prop in Home.GetAllProps().AsEnumerable().Reverse().ToList())
        {
            if (prop.Model is { InventoryId: { Length: > 0 } id } && !propsByItem.TryAdd(id, prop))
                Home.RemoveElement(prop);
        }

        if (propsByItem.Count > 0)
        {
            var owned = await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, [.. propsByItem.Keys], gameId: null, token);
            foreach (var item in owned.OfType<VYXItemRelation>())
                Link(item, propsByItem.GetValueOrDefault(item.InventoryId ?? ""));
        }

        await LinkTriedOn(token);

        // Furniture that the player has selected meanwhile had no item yet.
        if (Editor?.GetSelectedProp() is { } selected)
            OnPropSelected(selected);

        if (Home.MusicElement.OrNull()?.GetModel() is { } song && song.CanFetchItemRelation() && await song.FetchItemRelation(token) && song.ItemRelation is { } bought)
            (Home.MusicItemRelation, bought.IsUsed) = (bought, true);
    }

    protected override void ResetSelectionAndUsage()
    {
        foreach (var item in itemsInUse.Keys.ToList())
            SetItemInUse(item, null);
        if (RoomViewer.Instance is MyHomeViewer { MusicItemRelation: { } song })
            song.IsUsed = false;
        Selection.Item = null;
    }

    /// <summary>Unsubscribes from the editor. It may already have been destroyed, but can still raise events for what it was loading.</summary>
    protected override void Dispose()
    {
        if (observed is { } editor)
        {
            editor.PropSelected -= OnPropSelected;
            editor.PropDeselected -= OnPropDeselected;
            editor.PropDeleted -= OnPropDeleted;
            editor.HomeReloaded -= OnHomeReloaded;
        }

        StopListening();
        work.Cancel();
        work.Dispose();
        base.Dispose();
    }

    /// <summary>Returns the player's own piece of furniture if it stands in the home, though the store has not yet told whose it is.</summary>
    private static RoomProp? FindUnlinked(VYXItemRelation item) =>
        item.InventoryId is { Length: > 0 } id ? Home.GetAllProps().Find(prop => prop.Model!.InventoryId == id) : null;

    /// <summary>Links furniture from unsaved work that has not been paid for yet with its items in the shop.</summary>
    private async Task LinkTriedOn(CancellationToken token)
    {
        foreach (var prop in Home.GetAllProps().Where(prop => prop.Model is { InventoryId: null or "", ShopListingId.Length: > 0 } && !IsLinked(prop)).ToList())
        {
            if (!await prop.Model!.FetchItemRelation(token) || prop.Model.ItemRelation is not { } tried
                || await Belongings.OwnCopyOf(tried, copy => !itemsInUse.ContainsKey(copy), token) is var item && itemsInUse.ContainsKey(item))
            {
                Editor?.DeleteProp(prop);
                continue;
            }

            // The player may have left the home while the shop was loading.
            if (!prop.IsAlive())
                continue;

            // The item takes over the colours that were chosen for the furniture, so that it is bought in them.
            if (item != tried)
                prop.SetItemRelation(item);
            else if (prop.Model!.GetColors() is { Count: > 0 } colors)
                tried.Colors = colors;
            Link(item, prop);
        }
    }

    private bool IsLinked(RoomProp prop) => prop.Model!.ItemRelation is { } item && itemsInUse.ContainsKey(item);

    private void Link(VYXItemRelation item, RoomProp? prop)
    {
        if (!prop.IsAlive())
            return;

        prop.Model!.Relink(item);
        SetItemInUse(item, new PlacedItem(item) { Prop = prop });
    }

    private void SetItemInUse(VYXItemRelation item, PlacedItem? place)
    {
        item.IsUsed = place is not null;
        item.ColorsChanged -= OnColorsChanged;
        if (place is null)
        {
            itemsInUse.Remove(item);
            return;
        }

        itemsInUse[item] = place;
        item.ColorsChanged += OnColorsChanged;
    }

    private void OnColorsChanged(IContentWithColors item) => itemsInUse.GetValueOrDefault((VYXItemRelation)item)?.Prop?.SetItemRelation((VYXItemRelation)item);

    private async Task AddNewProp(VYXItemRelation item, bool isPulled)
    {
        var placed = new PlacedItem(item);
        SetItemInUse(item, placed);
        item.Select();
        try
        {
            if (await Editor!.AddProp(item.Asset!, work.Token) is { } prop)
            {
                prop.SetItemRelation(placed.Item);
                placed.Prop = prop;
                Home.ForgetLostPlaceOf(placed.Item.InventoryId);
                if (isPulled)
                    Editor?.TakeHold(prop.Id);
                else
                    Editor?.SelectProp(prop.Id);
            }
            else if (!work.IsCancellationRequested)
            {
                GenericPopupHelper.ShowPopup("VYX2_MYHOME_FULL_HEADER", "VYX2_MYHOME_FULL", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
            }
        }
        catch (OperationCanceledException)
        {
            // The shop was closed meanwhile.
        }
        finally
        {
            if (placed.Prop is null)
            {
                SetItemInUse(placed.Item, null);
                placed.Item.Deselect();
            }
        }

        await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_7_SelectAFurniture);
    }

    private void OnHomeReloaded()
    {
        ResetSelectionAndUsage();
        SetupInitialSelectionAndUsage(work.Token).Detach("The shop does not know what stands in the home");
    }

    private void OnPropSelected(RoomProp prop) => prop.Model?.ItemRelation?.Select();

    private void OnPropDeselected(RoomProp prop) => prop.Model?.ItemRelation.Deselect();

    private void OnPropDeleted(RoomProp prop)
    {
        if (prop.Model?.ItemRelation is not { } item)
            return;

        item.Deselect();
        SetItemInUse(item, null);
    }

    /// <summary>An item, from the shop or from the player's inventory, and its prop in the room.</summary>
    private sealed class PlacedItem(VYXItemRelation item)
    {
        public VYXItemRelation Item { get; set; } = item;

        /// <summary>The prop; null while it is loading.</summary>
        public RoomProp? Prop { get; set; }
    }
}
