using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A stand that sells one pet, the first of its shop. If the player already has it, the shopkeeper thanks him instead.</summary>
public abstract class BuyOncePetShop(string layoutId, string shopLookUpId, string characterKey, string offer, string thanks)
    : CarriablesShopWithCharacter(layoutId, shopLookUpId)
{
    private const string Keeper = "6460039f-bdae-4867-ad7e-2e599e96b367";

    protected override bool CloseShopAfterPurchase => true;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        AddCharacterToContainer(characterKey, TryGetComponentById<ContainerUI>(Keeper));
    }

    protected override void SetupUI()
    {
        base.SetupUI();
        FindPart<TextUI>(this, "Offer")!.SetLocalizeKey(offer);
        FindPart<TextUI>(this, "Thanks")!.SetLocalizeKey(thanks);
        if (ItemRelations is [var pet, ..])
            SetupPetBuyOnlyOnce(pet, Lifetime).Detach("A pet could not be put up for sale");
    }

    /// <summary>Lets the pet walk with the player at once instead of only putting it into his backpack.</summary>
    protected override void HandleBoughtItem(IItemRelation? ownedItem)
    {
        if (ownedItem is VYXItemRelation pet)
            CurrentMultiplayerChatRoom.Value?.PetController.TakeAlong(pet);
    }

    private async Task SetupPetBuyOnlyOnce(IItemRelation pet, CancellationToken token)
    {
        var isOwned = await IsOwned(pet, token);
        FindPart<ContainerUI>(this, "bought_pet")!.Visible = isOwned;
        FindPart<ContainerUI>(this, "buy_pet")!.Visible = !isOwned;
    }
}
