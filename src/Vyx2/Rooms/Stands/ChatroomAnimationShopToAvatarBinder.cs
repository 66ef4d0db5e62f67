/*
 * Sends the mood or emote that is clicked or bought in the shop to the current chat room. Clicks
 * and purchases both end in ActivateItem, which goes on only with items that are owned or free.
 * The two fields remember which mood and which emote are marked as used, so that the next one can
 * take over the mark. An emote also loses its mark when AvatarController.Triggered is raised.
 */
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Gives the player's avatar the mood that he clicks or buys in the shop, or plays the emote.</summary>
public sealed class ChatroomAnimationShopToAvatarBinder : ShopAndUGCEditorBinderBase
{
    private VYXItemRelation? currentMood;
    private VYXItemRelation? currentEmote;

    public override void Initialize()
    {
        base.Initialize();
        // OnDestroyed removes this handler again; otherwise the event would keep calling a binder
        // that is gone.
        AvatarController.Triggered += OnEmoteFinishedPlaying;
    }

    public override void ItemRendererClicked(VYXItemRelation itemRelation) => ActivateItem(itemRelation);

    public override void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem) => ActivateItem(inventoryItem);

    public override void CategoryChanged(ShopCategoryEventData categoryData) => Selection.Item = null;

    public override void ShopChanged() => Selection.Item = null;

    protected override void ResetSelectionAndUsage()
    {
        currentMood?.IsUsed = false;
        currentEmote?.IsUsed = false;

        // The next shop may already have selected an item of its own, which must stay.
        if (Selection.Item is MoodItemRelation or EmoteItemRelation)
            Selection.Item = null;
    }

    protected override void OnDestroyed()
    {
        RecentItemsManager.Save();
        AvatarController.Triggered -= OnEmoteFinishedPlaying;
        base.OnDestroyed();
    }

    private static void UpdateItemUsage(ref VYXItemRelation? current, VYXItemRelation newItem)
    {
        // The old mark goes before the new one is set. In the reverse order, an item chosen twice
        // in a row would end up unmarked.
        current?.IsUsed = false;
        current = newItem;
        newItem.IsUsed = true;
    }

    private void ActivateItem(VYXItemRelation item)
    {
        // The selection changes even for an item that the player does not own. Only playing it and
        // listing it as recent depend on ownership.
        item.ToggleSelection();
        if (!item.IsOwnedOrFree())
            return;

        if (item is MoodItemRelation)
        {
            UpdateItemUsage(ref currentMood, item);
            CurrentMultiplayerChatRoom.Value?.TriggerMood(item.Asset!);
        }
        else if (item is EmoteItemRelation emote)
        {
            UpdateItemUsage(ref currentEmote, item);
            CurrentMultiplayerChatRoom.Value?.TriggerEmote(emote.Asset!, emote.Loop);
        }

        RecentItemsManager.ItemUsed(item);
    }

    private void OnEmoteFinishedPlaying()
    {
        currentEmote?.Deselect();
        currentEmote?.IsUsed = false;
        // With the field empty, a further event changes nothing until another emote is activated.
        currentEmote = null;
    }
}
