using Engine.Skeletons;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// A stand with an animated shopkeeper, who greets the player and is happy about purchases. He is hidden while the purchase popup is open, because he
/// would be drawn over it.
/// </summary>
public abstract class CarriablesShopWithCharacter(string layoutId, string shopLookUpId) : CarriablesShopBase(layoutId, shopLookUpId)
{
    private LoadSkeletalToUI? character;

    protected void AddCharacterToContainer(string? characterAnimatedPreview, ContainerUI? characterContainer)
    {
        if (character is not null)
            return;

        if (string.IsNullOrEmpty(characterAnimatedPreview))
        {
            Report.Error("characterAnimatedPreview has value of Null or is empty. Please assign a correct value.");
        }
        else if (characterContainer is null)
        {
            Report.Error("characterContainer has value of Null. Please assign a correct value.");
        }
        else
        {
            character = new LoadSkeletalToUI(characterAnimatedPreview, characterContainer.Transform);
            character.Done += () =>
            {
                character.SkeletalObject!.SetActive(!ShopPreviewPopup.IsAlive());
                Perform(SkeletalAvatarConstants.AnimationTalk);
            };
        }
    }

    protected override void HandleBoughtItem(IItemRelation? ownedItem)
    {
        base.HandleBoughtItem(ownedItem);
        if (ownedItem is not null)
            Perform("happy");
    }

    protected override void OpenShopPopup(VYXItemRelation shopListing)
    {
        base.OpenShopPopup(shopListing);
        HideCharacter();
        ShopPreviewPopup!.Closed += ShowCharacter;
    }

    protected override void CloseShopPopup()
    {
        ShopPreviewPopup?.Closed -= ShowCharacter;
        base.CloseShopPopup();
    }

    protected override void OnDisposed()
    {
        character?.Dispose();
        base.OnDisposed();
    }

    /// <summary>Plays an animation of the shopkeeper. If he is hidden, it plays when he is visible again.</summary>
    private void Perform(string animation)
    {
        if (character?.SkeletalObject.OrNull()?.GetInChildren<SkeletonAnimator>(includeInactive: true) is { } keeper)
            keeper.Tracks.SetAnimation(0, animation, loop: false)?.Completed += _ => keeper.Tracks.SetAnimation(0, keeper.StartAnimation!, loop: true);
    }

    private void HideCharacter() => character?.SkeletalObject.OrNull()?.SetActive(false);

    private void ShowCharacter(UILoadable popup) => character?.SkeletalObject.OrNull()?.SetActive(true);
}
