/*
 * Holds a clone of the player's avatar and keeps a record of how its outfit differs from his own
 * clothes. LoadAvatar creates the clone and listens to it; from then on, OnItemAdded and
 * OnItemRemoved update the payload and send it whole. Own clothes are recorded by ItemId in
 * Unequipped, the game's garments by LookUpId in Equipped. ReListen and UnListen switch this
 * recording on and off. The constructor binds an event, so the owner must call Dispose.
 */
using Vyx2.Avatars;
using Zephra.Avatars;

namespace Vyx2.MiniGames;

/// <summary>Controls the copy of the player's avatar that he dresses in the game, and sends each change of its outfit to the server.</summary>
public sealed class MyDressUpAvatarController : IDisposable
{
    /// <summary>The current outfit. The same object is used for the whole game, and is sent with the content that it has at that time.</summary>
    private readonly DressUpSendWornOutfitPayload myCurrentOutfitPayload = new();
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private readonly string myProfileId;
    private IReadOnlyList<IVyxAvatarItemModel> myDefaultOutfit = [];
    private DressUpService? service;

    public MyDressUpAvatarController(string myProfileId)
    {
        this.myProfileId = myProfileId;
        eventBus.BindToEvent<DressUpUnequipAllEvent>(UnEquipAll);
    }

    public VyxAvatarModel? MyAvatarModel { get; private set; }

    public async Task<VyxAvatarModel> LoadAvatar(CancellationToken token)
    {
        var own = await AvatarModelHelper.LoadModelFromProfileId(myProfileId, token, completeInventoryData: true)
            ?? throw new InvalidOperationException("The player has no avatar to dress.");
        // The clone keeps the changes in the game away from the loaded model.
        var model = MyAvatarModel = own.Clone();
        ReListen();
        model.Activate();
        myDefaultOutfit = model.GetItemsByTypes(AvatarContentConstants.DressUpDefaultOutfit);
        WornClothesDataProvider.SetCollection(myDefaultOutfit, ClothesCollectionType.OwnedClothes);
        // Both lists begin with the player's own clothes.
        WornClothesDataProvider.SetCollection(myDefaultOutfit, ClothesCollectionType.GameClothes);
        return model;
    }

    /// <inheritdoc cref="DressUpHelper.Dress"/>
    public void Wear(DressUpRevealPlayerPayload outfit, IEnumerable<IVyxAvatarItemModel>? offered) =>
        DressUpHelper.Dress(MyAvatarModel!, outfit, myDefaultOutfit, offered);

    public void SetService(DressUpService newService) => service = newService;

    /// <summary>
    /// Empties only the record; the avatar keeps its clothes and nothing is sent.
    /// </summary>
    public void ResetClothes()
    {
        myCurrentOutfitPayload.Equipped.Clear();
        myCurrentOutfitPayload.Unequipped.Clear();
    }

    public void ReListen()
    {
        // Detaching first prevents a second call from attaching the handlers twice, which would
        // record a garment double.
        UnListen();
        MyAvatarModel?.ItemAdded += OnItemAdded;
        MyAvatarModel?.ItemRemoved += OnItemRemoved;
    }

    public void UnListen()
    {
        MyAvatarModel?.ItemAdded -= OnItemAdded;
        MyAvatarModel?.ItemRemoved -= OnItemRemoved;
    }

    /// <summary>Takes off all clothes. Hair and everything that is painted on the skin stay.</summary>
    public void UnEquipAll(DressUpUnequipAllEvent e) => MyAvatarModel?.RemoveTypes(AvatarContentConstants.DressUpUnequipAll);

    public void Dispose()
    {
        eventBus.UnbindFromEvent<DressUpUnequipAllEvent>(UnEquipAll);
        MyAvatarModel?.Deactivate();
        UnListen();
    }

    private void OnItemAdded(CollectionModelBase<IVyxAvatarItemModel> model, IVyxAvatarItemModel item)
    {
        // Putting an own garment back on only cancels its removal: with just "a" in Unequipped,
        // adding "a" leaves the list empty.
        if (myDefaultOutfit.Contains(item))
            myCurrentOutfitPayload.Unequipped.Remove(item.ItemId ?? "");
        else if (item is VyxAvatarItemRelation dealt)
            myCurrentOutfitPayload.Equipped.Add(dealt.Item.LookUpId ?? "");
        // The record is kept even without a service, and goes out complete with a later change.
        service?.SendOutfit(myCurrentOutfitPayload);
    }

    private void OnItemRemoved(CollectionModelBase<IVyxAvatarItemModel> model, IVyxAvatarItemModel item)
    {
        var (equipped, unequipped) = (myCurrentOutfitPayload.Equipped, myCurrentOutfitPayload.Unequipped);
        // Equipped may hold an id twice; removing "a" from a, b, a takes the last one and leaves
        // a, b.
        if (!myDefaultOutfit.Contains(item) && item is VyxAvatarItemRelation dealt && equipped.LastIndexOf(dealt.Item.LookUpId ?? "") is >= 0 and var last)
            equipped.RemoveAt(last);
        else if (myDefaultOutfit.Contains(item) && !unequipped.Contains(item.ItemId ?? ""))
            unequipped.Add(item.ItemId ?? "");
        service?.SendOutfit(myCurrentOutfitPayload);
    }
}
