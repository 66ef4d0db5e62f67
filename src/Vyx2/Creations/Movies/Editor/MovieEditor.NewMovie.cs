/*
 * Gives a new movie its first contents. CreateNewModel returns a model with one empty clip, and
 * AddDefaultElements later waits for a selected clip and then adds a background and an avatar side
 * by side. The background is drawn at random from those the player owns, otherwise from the free
 * ones in the shop, and PutBackgroundInto is the last resort.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <remarks>A new movie begins with a background and the player's own avatar.</remarks>
public sealed partial class MovieEditor
{
    private const string WhiteBackgroundId = "3528";

    protected override UGCModel CreateNewModel()
    {
        var movie = new MovieModel { Elements = [], Clips = [new MovieClipModel()], AvatarProperties = [] };
        movie.SetVersionToLatest();
        return movie;
    }

    protected override async Task AddDefaultElements(CancellationToken token)
    {
        // SetupDefaultBackground uses selectedClip without checking for null, so a clip must be
        // selected before it starts.
        await App.Loop.Until(() => selectedClip is not null, token);
        await Task.WhenAll(SetupDefaultBackground(token), AddDefaultAvatar(token));
    }

    private async Task SetupDefaultBackground(CancellationToken token)
    {
        try
        {
            if (await FindOwnedBackground(token) is { } owned)
                await AddFromShop(owned, token);
            else if (await FindFreeBackground(token) is { } free)
                await AddFromShop(free, token);
        }
        catch (ServiceException e)
        {
            Log.Warning($"The shop gives no background for a new movie: {e.Message}");
        }

        // Also reached after a ServiceException, so a failing shop does not stop the movie from
        // opening.
        if (BackgroundElement is null)
            await PutBackgroundInto([selectedClip!], own: null);
    }

    private static async Task<VYXItemRelation?> FindOwnedBackground(CancellationToken token) =>
        OneOf(await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, [ItemTags.Background], null, token));

    /// <summary>Chooses a free background at random. The white one is excluded, because it is used for clips that have been emptied.</summary>
    private static async Task<VYXItemRelation?> FindFreeBackground(CancellationToken token) =>
        OneOf((await GetShopListings([ItemTags.Background, ItemTags.Free], token)).Where(item => item.ItemId != WhiteBackgroundId));

    /// <summary>
    /// Entries of other types are dropped before the draw. An empty list gives null, which sends
    /// the caller on to its next source.
    /// </summary>
    private static VYXItemRelation? OneOf(IEnumerable<object> items) =>
        items.OfType<VYXItemRelation>().ToList() is { Count: > 0 } known ? known[Random.Shared.Next(known.Count)] : null;

    private static Task AddDefaultAvatar(CancellationToken token) => AddFromShop(ArtbookProfileDataProvider.CreateProfile(Current.Profile!), token);
}
