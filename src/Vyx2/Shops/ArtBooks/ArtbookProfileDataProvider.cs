using System.Runtime.CompilerServices;
using Vyx2.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Shops;

/// <summary>The player's friends as avatars to place in a creation.</summary>
public sealed class ArtbookProfileDataProvider(FriendProviderSettings settings, ShopModel shopModel) : IDataProvider
{
    private static readonly StaticState<ConditionalWeakTable<Profile, ArtbookProfile>> Known = new(() => []);

    private readonly FriendDataProvider friends = new(settings, shopModel);

    public int PageSize => friends.PageSize;

    /// <summary>Gives the same object each time for the same player, so that his cell recognises his avatars on the page.</summary>
    public static ArtbookProfile CreateProfile(Profile profile) => Known.Value.GetValue(profile, static profile => new ArtbookProfile(profile));

    public Task<bool> HasData(CancellationToken ct) => friends.HasData(ct);

    public BasePagingHandler<IReadOnlyList<object>>.Enumerator GetEnumerator()
    {
        var pages = friends.GetEnumerator();
        return new BasePagingHandler<IReadOnlyList<object>>.Enumerator(async (page, ct) =>
        {
            if (page == 0)
                pages.Reset();
            return await pages.MoveNext(ct) ? [.. pages.Current!.Cast<Profile>().Select(CreateProfile)] : null;
        });
    }
}
