using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Lists the items in a document for <see cref="Belongings"/>, which finds out what the player does not own.</summary>
public static class DocumentThings
{
    /// <param name="document">The document to examine.</param>
    /// <param name="exchange">Called when the player has got an item since; its arguments are the shop's item and the player's own one.</param>
    public static IEnumerable<ShownThing> In(UGCModel document, Action<VYXItemRelation, VYXItemRelation>? exchange = null)
    {
        foreach (var element in (document.Elements ?? []).ToList())
        {
            if (element is not AvatarElementModel avatar)
            {
                if (!element.IsStarterItem)
                    yield return Of(element, exchange);
                continue;
            }

            // In a movie the clips say what avatars do, so animations are listed below. Friends on a page wear their own clothes, so clothes are only
            // listed for the player's own avatar.
            foreach (var animation in document is MovieModel ? [] : (AvatarAnimationModel?[])[avatar.Mood, avatar.Emote, avatar.Carriable])
            {
                if (animation is not null)
                    yield return Of(animation);
            }

            foreach (var thing in avatar is { VyxAvatarModel: { } outfit } && (avatar.ProfileId ?? Current.Profile?.Id) == Current.Profile?.Id ? WornThings.Of(outfit) : [])
                yield return thing;
        }

        foreach (var animation in (document as MovieModel)?.AnimationsShown ?? [])
            yield return Of(animation);
    }

    /// <summary>Describes an element's item. With an inventory id, it belonged to a player when it was placed, so the shop is not asked.</summary>
    private static ShownThing Of(UGCElementModel element, Action<VYXItemRelation, VYXItemRelation>? exchange) => new(
        async token =>
        {
            if (element.Model is null && string.IsNullOrEmpty(element.InventoryId) && await StoredItem.Find(null, element.ShopListingId, token) is { } listed)
                element.Relink(listed);
            return element.ItemRelation;
        },
        own =>
        {
            if (element.ItemRelation is { } listed)
                exchange?.Invoke(listed, own);
            element.Model = own;
        });

    private static ShownThing Of(AvatarAnimationModel animation) => new(
        async token =>
        {
            if (animation.ItemRelation is null && string.IsNullOrEmpty(animation.InventoryId) && await StoredItem.Find(null, animation.ShopListingId, token) is { } listed)
                animation.ItemRelation = listed;
            return animation.ItemRelation;
        },
        own => animation.ItemRelation = own);
}
