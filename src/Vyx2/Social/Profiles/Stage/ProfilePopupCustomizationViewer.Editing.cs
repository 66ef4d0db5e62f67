using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Creations;
using static Vyx2.Social.ProfilePopupCustomizationEvent;

namespace Vyx2.Social;

public sealed partial class ProfilePopupCustomizationViewer
{
    private static readonly string[] Kinds = [ItemTags.Mood, ItemTags.Emote, ItemTags.Background, ItemTags.Pet, ItemTags.Handheld];

    private static readonly StaticState<Task> LastSave = new(() => Task.CompletedTask);

    /// <summary>Makes changes wait for each other, so that they are applied in the order of the clicks. Saving waits for all of them.</summary>
    private readonly SimpleLock changing = new();

    private bool isSaving;

    /// <summary>Whether a stage is being saved, be it that of a profile which has closed meanwhile.</summary>
    public static bool IsAnySaving => !LastSave.Value.IsCompleted;

    /// <summary>The asset keys of the items on the stage, by the tag of their kind.</summary>
    public IEnumerable<KeyValuePair<string, string>> Shown => Kinds.Select(kind => KeyValuePair.Create(kind, AssetOf(ModelOf(kind)) ?? ""));

    private IEnumerable<UGCElementModel> ShownModels => Kinds.Select(ModelOf).OfType<UGCElementModel>();

    /// <summary>Saves the stage as a new creation, and sets it as the one in the player's profile.</summary>
    public override async Task<UgcItem> SaveAsNew(CancellationToken token)
    {
        var item = await base.SaveAsNew(token);
        var former = MyProfile.Instance.Attributes!.ProfilePopupCustomization;
        await ShowInProfile(item, former, (mine, id) => mine.SetProfilePopupCustomization(id), token);
        return item;
    }

    /// <summary>Whether closing the profile would lose changes. A save that has begun loses none, as it goes on.</summary>
    public bool HasUnsavedChanges()
    {
        if (isSaving)
            return false;

        if (IsEdited)
            CheckForChanges();
        return IsDirty;
    }

    public void SetCarriableAnimationType(CarriableAnimationType type)
    {
        if (ModelOf(ItemTags.Handheld) is not CarriableElementModel held || type == CarriableAnimationType.Receive)
            return;

        held.AnimationType = type;
        if (type == CarriableAnimationType.Interact)
            avatarController?.TriggerInteractingWithCarriable(held.GraphicsKey, loop: true);
        else
            avatarController?.GoToCarryState();
    }

    private static string? AssetOf(UGCElementModel? element) => element switch
    {
        MoodElementModel mood => mood.GraphicsKey,
        EmoteElementModel emote => emote.GraphicsKey,
        SpriteElementModel background => background.GraphicsKey,
        CarriableElementModel held => held.GraphicsKey,
        PropAs2DElementModel pet => pet.PropModel?.AssetName,
        _ => null,
    };

    private UGCElementModel? ModelOf(string kind) => shown.GetValueOrDefault(kind)?.GetModel();

    private void HandleProfilePopupCustomizationEvent(ProfilePopupCustomizationEvent e)
    {
        switch (e.Type)
        {
            case EventType.ClickedSave:
                LastSave.Value = TrySaveUGC(token, DataModels.Get<UserSession>().CancellationToken);
                App.Lifecycle.FinishBeforeQuit(LastSave.Value);
                LastSave.Value.Detach("The stage of a profile could not be saved");
                break;
            case EventType.SwitchItem when e.ShopItemModel is { } item:
                Change(() => SwitchItem(item));
                break;
            case EventType.ItemRemoved when Array.Find(Kinds, tag => e.ShopItemModel?.HasTagId(tag) == true) is { } kind:
                Change(() => originals.TryGetValue(kind, out var original) ? CreateElement(original, token) : Remove(kind));
                break;
            case EventType.StopEmote:
                Change(() => Remove(ItemTags.Emote));
                break;
            case EventType.RemovePet:
                Change(() => Remove(ItemTags.Pet));
                break;
            case EventType.RemoveCarriable:
                Change(() => Remove(ItemTags.Handheld));
                break;
            case EventType.SetCarriableAnimationType:
                SetCarriableAnimationType(e.CarriableAnimationType);
                break;
        }
    }

    private void Change(Func<Task> change) => InTurn(change, token).Detach("The stage of a profile could not be changed");

    private async Task InTurn(Func<Task> work, CancellationToken token)
    {
        using var turn = await changing.Hold(token);
        token.ThrowIfCancellationRequested();
        await work();
    }

    private async Task SwitchItem(VYXItemRelation item)
    {
        if (await Factory.GetElementFactory(item).CreateModel(item, token) is not { } created || KindOf(created) is null)
            return;

        created.Model = item;
        if (await CreateElement(created, token) is null)
            model?.Elements?.Remove(created);
    }

    private Task Remove(string kind)
    {
        if (kind == ItemTags.Emote)
            SetEmote(null);
        else if (kind == ItemTags.Pet)
            SetPet(null);
        else if (kind == ItemTags.Handheld)
            SetCarriable(null);
        return Task.CompletedTask;
    }

    /// <summary>Replaces the shop's item with the player's own copy in the document. The stage looks the same as before.</summary>
    private void OnItemsPurchased(PurchaseSuccessEvent purchase)
    {
        foreach (var owned in purchase.OwnedItems.OfType<VYXItemRelation>())
            ShownModels.FirstOrDefault(element => element.ItemRelation?.ItemId == owned.ItemId)?.Model = owned;
    }

    /// <summary>Saves the stage, also if the player closes his profile meanwhile.</summary>
    /// <param name="shown">Is cancelled when the profile closes.</param>
    /// <param name="session">Is cancelled when the player signs out.</param>
    private async Task TrySaveUGC(CancellationToken shown, CancellationToken session)
    {
        List<string> goals;
        try
        {
            do
            {
                isSaving = false;
                await InTurn(() => Task.CompletedTask, session);
                var result = await new BuyOrRemoveSequence().Run(new ProfilePopupCustomizationBuyOrRemoveHandler(model!, shopContainer), shown);
                if (result.StillContainsUnownedItems)
                {
                    Publish(EventType.BuyOrRemovePopupClosedWhileStillContainingUnownedItems);
                    return;
                }

                goals = [.. FindReachedGoals()];
                isSaving = true;
            }
            while (!await TryStore(session));
        }
        catch (Exception e) when (!session.IsCancellationRequested && !(shown.IsCancellationRequested && e is OperationCanceledException))
        {
            if (!shown.IsCancellationRequested)
                Publish(EventType.SaveFailed);
            ProfileMessages.ShowError();
            if (e is ServiceException)
                return;
            throw;
        }
        finally
        {
            isSaving = false;
        }

        foreach (var goal in goals)
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(goal));
        if (shown.IsCancellationRequested)
            return;

        Publish(EventType.UgcSaved);
        RememberOriginals();
    }

    /// <summary>Stores the stage, unless something was put on it since the question that the player does not own.</summary>
    private async Task<bool> TryStore(CancellationToken session)
    {
        using var turn = await changing.Hold(session);
        if ((await Belongings.FindMissing(DocumentThings.In(model!), session)).Count > 0)
            return false;

        await (Id is not null && Id == MyProfile.Instance.Attributes!.ProfilePopupCustomization ? Save(session) : SaveAsNew(session));
        return true;
    }

    private IEnumerable<string> FindReachedGoals()
    {
        if (HasChanged(ItemTags.Emote) || HasChanged(ItemTags.Mood))
            yield return DailyQuestId.RandomDailyChangeProfileAnimation;
        if (HasChanged(ItemTags.Background))
            yield return DailyQuestId.RandomDailyChangeProfileBackground;

        bool HasChanged(string kind) => ModelOf(kind) is { } now && IdsOf(now) != IdsOf(originals.GetValueOrDefault(kind));

        // Compare the listing too, because free items have no inventory id.
        static (string?, string?) IdsOf(UGCElementModel? element) => (element?.InventoryId, element?.ShopListingId);
    }
}
