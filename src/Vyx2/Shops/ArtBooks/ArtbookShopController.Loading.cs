/*
 * Finds the items behind a loaded page's elements and records them through AddElementMapping.
 * OnArtbookLoaded starts Link, which looks up owned items and avatars' profiles one at a time,
 * then the animations of avatars, and last the listings, which LinkOwned has gathered for a single
 * request. Connect is the common end for elements that needed a look-up, whereas animations only
 * receive their ItemRelation.
 */
using Vyx2.Account;
using Vyx2.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Shops;

/// <remarks>A stored page holds only the ids of its items. This part loads the items themselves, so that the shop can mark them as used.</remarks>
public partial class ArtbookShopController
{
    public void OnArtbookLoaded(IReadOnlyList<UGCElement> ugcElements) => Link(ugcElements).Detach("The things of a page were not looked up");

    private static async Task<VYXItemRelation?> FindOwned(string? profileId, string inventoryId)
    {
        // Nobody may be signed in, or an animation may come without an avatar's profile; then no
        // request is sent.
        if (profileId is null)
            return null;

        var inventory = Services.Require<IManagedInventoryService>();
        var found = await inventory.GetSpecificInventoryItemsAsync(profileId, [inventoryId], gameId: null, CancellationToken.None);
        return found.FirstOrDefault() as VYXItemRelation;
    }

    /// <summary>
    /// CreateProfile returns the same object for the same profile, so the element is recorded under
    /// the object that the friend's cell uses as its model.
    /// </summary>
    private static async Task<ArtbookProfile?> FindProfile(string profileId) =>
        await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, CancellationToken.None) is { } profile
            ? ArtbookProfileDataProvider.CreateProfile(profile)
            : null;

    /// <summary>Reports a failed look-up and goes on, so that one missing item does not stop the others.</summary>
    private static async Task Try(Func<Task> lookUp)
    {
        // Cancellation is not caught here, so it ends the whole linking and not just one look-up.
        try
        {
            await lookUp();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A thing of a page was not found");
        }
    }

    private async Task Link(IReadOnlyList<UGCElement> ugcElements)
    {
        List<UGCElement> elementsWithListings = [];
        foreach (var element in ugcElements)
            await Try(() => LinkOwned(element, elementsWithListings));
        foreach (var avatar in ugcElements.OfType<AvatarElement>())
        {
            foreach (var animation in (AvatarAnimationModel?[])[avatar.Mood, avatar.Emote, avatar.Carriable])
            {
                // Empty slots fail this pattern, as do animations that already have their item.
                if (animation is { ItemRelation: null })
                    await Try(() => LoadAnimationRelation(animation, avatar.GetAvatarProfileId()));
            }
        }

        // Avatars may also use animations for sale in other clips of the movie.
        foreach (var animation in (ArtBookEditor as MovieEditor)?.GetAvatarAnimationsUsedInTheMovie() ?? [])
        {
            // Animations with an inventory id are left out, so only the listing branch of
            // LoadAnimationRelation can apply here.
            if (animation.ItemRelation is null && string.IsNullOrEmpty(animation.InventoryId))
                await Try(() => LoadAnimationRelation(animation, avatarProfileId: null));
        }

        await Try(() => MapElementsWithListings(elementsWithListings));
    }

    private async Task LinkOwned(UGCElement element, List<UGCElement> elementsWithListings)
    {
        if (element.GetModel() is not { } model)
            return;

        if (model.Model is null)
        {
            // The first id present decides. An element with both an inventory id and a listing id
            // is searched only in the inventory, and stays unlinked if it is not found there.
            if (!string.IsNullOrEmpty(model.InventoryId))
                Connect(element, await FindOwned(Current.Profile?.Id, model.InventoryId));
            else if (model is AvatarElementModel { ProfileId: { } profileId })
                Connect(element, await FindProfile(profileId));
            else if (!string.IsNullOrEmpty(model.ShopListingId))
                elementsWithListings.Add(element);
            return;
        }

        AddElementMapping(element);
    }

    private static async Task LoadAnimationRelation(AvatarAnimationModel animation, string? avatarProfileId)
    {
        // Written back after ItemRelation is assigned, so the animation keeps its stored name and
        // ids whatever that assignment does to them.
        var stored = (animation.Name, animation.InventoryId, animation.ShopListingId);
        // The player's own inventory goes first, then that of the avatar's owner. The listing is
        // tried only if there is no inventory id.
        var item = !string.IsNullOrEmpty(animation.InventoryId)
            ? await FindOwned(Current.Profile?.Id, animation.InventoryId) ?? await FindOwned(avatarProfileId, animation.InventoryId)
            : !string.IsNullOrEmpty(animation.ShopListingId)
            ? (await Services.Require<IManagedListingService>().GetSpecificListingsAsync([animation.ShopListingId], CancellationToken.None)).FirstOrDefault() as VYXItemRelation
            : null;
        if (item is null)
            return;

        animation.ItemRelation = item;
        (animation.Name, animation.InventoryId, animation.ShopListingId) = stored;
    }

    private async Task MapElementsWithListings(List<UGCElement> elements)
    {
        if (elements.Count == 0)
            return;

        // LinkOwned adds only elements with a model and a listing id, hence the null-forgiving
        // operators.
        var ids = elements.ConvertAll(element => element.GetModel()!.ShopListingId!);
        var listings = await Services.Require<IManagedListingService>().GetSpecificListingsAsync(ids, CancellationToken.None);
        foreach (var element in elements)
        {
            // An element whose listing did not come back stays unlinked, and the rest go on.
            if (listings.FirstOrDefault(listed => listed.Listing?.Id == element.GetModel()!.ShopListingId) is not VYXItemRelation listed)
                continue;

            var item = await Belongings.OwnCopyOf(listed, isFree: _ => true, CancellationToken.None);
            if (item != listed)
                element.GetModel()!.Model = item;
            Connect(element, item);
        }
    }

    /// <summary>Links the element to its item, unless the page or the element was removed during the look-up.</summary>
    private void Connect(UGCElement element, object? item)
    {
        // The callers awaited a request before this, during which either may have been destroyed.
        if (item is null || !this.IsAlive() || !element.IsAlive())
            return;

        // Relinking comes first because AddElementMapping reads the item from the element's model.
        element.GetModel()!.Relink(item);
        AddElementMapping(element);
    }
}
