/*
 * Fetches a player's looks page by page, where each answer carries the cursor for the next
 * request. HasData makes its own request for the first page and does not move any enumerator.
 */
using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Provides the looks of the player for whom the shop was opened. By default these are the user's own looks.</summary>
public sealed class LooksDataProvider(PagedProviderSettings settings, ShopModel shopModel) : IDataProvider
{
    private readonly string profileId = string.IsNullOrEmpty(shopModel.TargetProfileId) ? Current.Profile!.Id! : shopModel.TargetProfileId;

    /// <summary>
    /// An override below 1 counts as not set: 0 gives the shop's page size, 20 gives 20.
    /// </summary>
    public int PageSize { get; } = settings.PageSizeOverride >= 1 ? settings.PageSizeOverride : shopModel.PageSize;

    public async Task<bool> HasData(CancellationToken ct) => await Request(cursor: null, ct) is { Entries.Count: > 0 };

    public BasePagingHandler<IReadOnlyList<object>>.Enumerator GetEnumerator()
    {
        // Belongs to one enumerator, so several can run independently. Pages must be requested in
        // order, because only the previous answer supplies the cursor.
        string? nextPage = null;
        return new(async (page, ct) =>
        {
            // Null ends the list. The first page is exempt, since it has no cursor yet.
            if (page > 0 && string.IsNullOrEmpty(nextPage))
                return null;

            var answer = await Request(page == 0 ? null : nextPage, ct);
            nextPage = answer.NextPage;
            return answer.Entries.ConvertAll(look => new UGCItemListModel(look));
        });
    }

    private Task<EntriesUGCGraphData> Request(string? cursor, CancellationToken ct) => UgcManager.GetOtherUserUgcList(profileId, "Looks", cursor, PageSize, ct);
}
