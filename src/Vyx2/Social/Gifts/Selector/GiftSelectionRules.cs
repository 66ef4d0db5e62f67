/*
 * Checks the player's items against one receiver and names the first obstacle found. Create makes
 * the rules the shared Instance at once and starts LoadDependencies, which collects the player's
 * avatar, the receiver's attributes and his membership, and then calls onReady. From then on
 * CanItemBeGivenAway and ItemIsOppositeGenderOfReceiver can answer, comparing tags, assets and ids
 * with these data and with what the player is using at the moment. Dispose clears Instance and
 * drops the callback.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Decides which of his items the player can currently give to a certain receiver.</summary>
public sealed class GiftSelectionRules : IDisposable
{
    private static readonly StaticState<GiftSelectionRules?> CurrentRules = new(() => null);

    private readonly Profile receiver;
    private Action? onReady;
    private ProfileVipStatusHelper? receiverVipStatusHelper;
    /// <summary>
    /// Null means that no answer has come yet. ReceiverIsMember treats this as no membership, so
    /// LoadDependencies waits for a value before it reports readiness.
    /// </summary>
    private Membership? membership;
    private VyxAvatarModel? giverAvatarModel;

    private GiftSelectionRules(Profile receiver, Action onReady) => (this.receiver, this.onReady) = (receiver, onReady);

    public enum Reason
    {
        CanBeGivenAway = 0,
        ItemIsVipButTheReceiverIsNot = 1,
        ItemCostsDiamonds = 2,
        ItemIsEquipped = 3,
        AnimationIsInUse = 4,
        IsFreeItem = 5,
        IsUngiftable = 6,
        CarriableIsInUse = 7,
        PetIsEquipped = 8,
    }

    /// <summary>The rules of the gift selector that is open; null if none is.</summary>
    public static GiftSelectionRules? Instance => CurrentRules.Value;

    private bool ReceiverIsMember => membership?.IsMember() == true;

    /// <summary>Creates the rules and loads their data. Do not use them before <paramref name="onReady"/> is called.</summary>
    public static void Create(Profile receiver, Action onReady, CancellationToken cancellationToken)
    {
        var rules = CurrentRules.Value = new GiftSelectionRules(receiver, onReady);
        rules.LoadDependencies(cancellationToken).Detach("It is not known what can be given");
    }

    public bool CanItemBeGivenAway(VYXItemRelation model, out Reason reason)
    {
        // The first matching arm gives the reason. A VIP item that the player wears yields
        // ItemIsVipButTheReceiverIsNot if the receiver is no member; if he is one, and the item
        // has no other obstacle, it yields ItemIsEquipped.
        reason = model switch
        {
            _ when ItemIsVipButTheReceiverIsNot(model) => Reason.ItemIsVipButTheReceiverIsNot,
            _ when ItemCostsDiamonds(model) => Reason.ItemCostsDiamonds,
            _ when ItemIsEquipped(model) => Reason.ItemIsEquipped,
            _ when AnimationIsInUse(model) => Reason.AnimationIsInUse,
            CarriableItemRelation carriable when IsCarriableInUse(carriable) => Reason.CarriableIsInUse,
            _ when IsPetEquipped(model) => Reason.PetIsEquipped,
            _ when model.HasTagId(ItemTags.Free) => Reason.IsFreeItem,
            _ when model.HasTagId(ItemTags.Ungiftable) => Reason.IsUngiftable,
            _ => Reason.CanBeGivenAway,
        };
        return reason == Reason.CanBeGivenAway;
    }

    /// <summary>Whether the item is only for the other gender than the receiver's. Returns false if his gender is not known.</summary>
    public bool ItemIsOppositeGenderOfReceiver(VYXItemRelation model)
    {
        var (hasBoyTag, hasGirlTag) = (model.HasTagId(ItemTags.Boy), model.HasTagId(ItemTags.Girl));
        // An item with both tags or neither gives false. For the gender "Boy" the girl tag
        // decides, for any other value the boy tag; without loaded attributes the result is false.
        return hasBoyTag != hasGirlTag && receiver.Attributes is VYX2ProfileAttributes attributes && (attributes.Gender == "Boy" ? hasGirlTag : hasBoyTag);
    }

    public void Dispose()
    {
        CurrentRules.Value = null;
        DisposeReceiverVipStatusHelper();
        // A load that is still running then finishes without calling anyone.
        onReady = null;
    }

    private static bool AnimationIsInUse(VYXItemRelation model) =>
        (model.HasTagId(ItemTags.Emote) && model.Asset == CurrentEmote.Value) ||
        (model.HasTagId(ItemTags.Mood) && model.Asset == DataModels.Get<ChatRoomUserData>().Mood);

    /// <summary>Whether the avatar carries the last copy. Compares ids, because the object differs after a change of rooms.</summary>
    private static bool IsCarriableInUse(CarriableItemRelation model) =>
        Controllers.Get<CarriableController>().CurrentCarriable is { } carried && carried.InventoryId == model.InventoryId && model.InventoryRelation?.Count is null or 1;

    private static bool IsPetEquipped(VYXItemRelation model) =>
        model.HasTagId(ItemTags.Pet) && MyProfile.Instance.Attributes?.EquippedPet is { } pet && pet.PetInventoryId == model.InventoryId;

    /// <summary>
    /// Looks for the same inventory id as well, in case Contains does not find the item. An item
    /// without an id skips this step, because it would otherwise match any worn item that has none
    /// either.
    /// </summary>
    private static bool Wears(VyxAvatarModel? avatar, IVyxAvatarItemModel item) =>
        avatar is not null && (avatar.Contains(item) || (!string.IsNullOrEmpty(item.InventoryId) && avatar.GetAllItems().Exists(worn => worn.InventoryId == item.InventoryId)));

    private bool ItemIsVipButTheReceiverIsNot(VYXItemRelation model) => model.HasTagId(ItemTags.Vip) && !ReceiverIsMember;

    /// <summary>
    /// The receiver's membership lifts this bar, as it does for VIP items.
    /// </summary>
    private bool ItemCostsDiamonds(VYXItemRelation model) => model.HasTagId(ItemTags.Diamond) && !ReceiverIsMember;

    /// <summary>
    /// Checks both the active avatar and the one loaded from the profile, since either may hold an
    /// item that the other lacks.
    /// </summary>
    private bool ItemIsEquipped(VYXItemRelation model) =>
        model is IVyxAvatarItemModel item && (Wears(VyxAvatarModel.Active, item) || Wears(giverAvatarModel, item));

    private async Task LoadDependencies(CancellationToken token)
    {
        // The first answer arrives before the helper is stored here. It is therefore not disposed then, and also receives the second answer.
        receiverVipStatusHelper = new ProfileVipStatusHelper(receiver, OnFetchedReceiverVipStatus);

        giverAvatarModel = await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, token, completeInventoryData: true);
        // Stops before onReady, so the rules are not reported as ready when worn items cannot be
        // recognised.
        if (giverAvatarModel is null || giverAvatarModel.GetItemCount() == 0)
        {
            GiftMessages.ShowError();
            throw new InvalidOperationException("Without his avatar the player could give away what he wears.");
        }

        // Attributes that are already there are kept, and no request is sent.
        receiver.Attributes ??= await new GetVYX2ProfileAttributesRequest(receiver.Id).TrySend(token);
        // The membership comes through the callback OnFetchedReceiverVipStatus, not as a result to
        // await.
        await App.Loop.Until(() => membership is not null, token);
        onReady?.Invoke();
    }

    private void OnFetchedReceiverVipStatus(Membership answer)
    {
        membership = answer;
        DisposeReceiverVipStatusHelper();
    }

    private void DisposeReceiverVipStatusHelper()
    {
        // May be called repeatedly, or before the helper is stored: a null field makes it do
        // nothing.
        receiverVipStatusHelper?.Dispose();
        receiverVipStatusHelper = null;
    }
}
