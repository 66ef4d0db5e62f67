using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <remarks>A new movie begins with a place to play in and with its maker.</remarks>
public sealed partial class MovieEditor
{
    private const string BackgroundTagId = "152";
    private const string FreeTagId = "168";

    protected override UGCModel CreateNewModel()
    {
        var movie = new MovieModel { Elements = [], Clips = [new MovieClipModel()], AvatarProperties = [] };
        movie.SetVersionToLatest();
        return movie;
    }

    protected override async Task AddDefaultElements(CancellationToken token)
    {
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

        if (BackgroundElement is null)
            await PutWhiteBackgroundInto([selectedClip!]);
    }

    private static async Task<IItemRelation?> FindOwnedBackground(CancellationToken token) =>
        OneOf(await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, [BackgroundTagId], null, token));

    /// <summary>Plain white is left to clips that were emptied.</summary>
    private async Task<IItemRelation?> FindFreeBackground(CancellationToken token)
    {
        var listings = await GetShopListings([BackgroundTagId, FreeTagId], token);
        return OneOf([.. listings.Where(item => item.Item.Id != WhiteBackgroundId)]);
    }

    private static IItemRelation? OneOf(IReadOnlyList<IItemRelation> items) => items.Count == 0 ? null : items[Random.Shared.Next(items.Count)];

    private static Task AddDefaultAvatar(CancellationToken token) => AddFromShop(ArtbookProfileDataProvider.CreateProfile(Current.Profile!), token);
}
