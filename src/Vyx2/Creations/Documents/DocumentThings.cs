using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Tells <see cref="Belongings"/> what a work shows.</summary>
public static class DocumentThings
{
    /// <param name="document">The work.</param>
    /// <param name="exchange">Tells the shop beside it of what the player has got meanwhile, first the shop's copy and then his own.</param>
    public static IEnumerable<ShownThing> In(UGCModel document, Action<VYXItemRelation, VYXItemRelation>? exchange = null)
    {
        foreach (var element in (document.Elements ?? []).ToList())
        {
            if (element is not AvatarElementModel avatar)
            {
                yield return Of(element, exchange);
                continue;
            }

            // What avatars of a movie do is said by its clips. Friends come in their own clothes.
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

    /// <summary>What names an entry of an inventory was somebody's when it was placed.</summary>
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
