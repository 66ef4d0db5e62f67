/*
 * Builds the cast slots from the movie that is open in the editor and serves them as a single
 * page. The slots are created on the first successful request and then kept, so later requests
 * return the same objects with the changes that CastSlotItemRenderer has made to them.
 */
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Lists the cast of the edited movie, with as many slots as a movie may have avatars.</summary>
/// <remarks>It uses the settings for lists of friends, because the shop recognises the tab with the number of avatars by them.</remarks>
public sealed class CastListDataProvider(FriendProviderSettings settings, ShopModel shopModel) : BasePagingHandler<IReadOnlyList<object>>, IDataProvider
{
    private readonly ShopModel shopModel = shopModel;
    private List<CastSlotModel>? slotModels;

    public int PageSize => ConfigProvider.Instance.MovieConfig.MaxAvatars;

    public FriendProviderSettings Settings { get; } = settings;

    public Task<bool> HasData(CancellationToken ct) => Task.FromResult(true);

    /// <summary>
    /// Page 0 is the whole list, and null for later pages means that there is no more. A null from
    /// CreateSlots is not kept, so a request made before a movie is open can succeed later.
    /// </summary>
    protected override Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) =>
        Task.FromResult<IReadOnlyList<object>?>(page == 0 ? slotModels ??= CreateSlots() : null);

    private List<CastSlotModel>? CreateSlots()
    {
        if (ArtBookEditor.Instance is not MovieEditor editor || editor.Get<MovieViewer>()?.GetModel<MovieModel>() is not { } movie)
            return null;

        List<CastSlotModel> slots = [.. Enumerable.Range(0, PageSize).Select(index => new CastSlotModel(index))];
        List<(UGCElementModel Avatar, AvatarMovieProperty Role)> others = [];
        foreach (var avatar in movie.Elements ?? [])
        {
            if (movie.AvatarProperties?.GetValueOrDefault(avatar.Id) is not { } role || avatar is not AvatarElementModel)
                continue;

            // Avatars with a valid, free slot index go first, and the others wait, so that they
            // can't take a slot that a later avatar has stored. If two avatars both have index 0,
            // the first gets slot 0 and the second gets the first slot left free.
            if (slots.ElementAtOrDefault(role.CastSlotIndex) is { Avatar: null } slot)
                Fill(slot, avatar, role);
            else
                others.Add((avatar, role));
        }

        foreach (var (avatar, role) in others)
        {
            // An avatar that finds no free slot is left out of the list but stays in the movie.
            if (slots.Find(slot => slot.Avatar is null) is { } free)
                Fill(free, avatar, role);
        }

        return slots;
    }

    private static void Fill(CastSlotModel slot, UGCElementModel avatar, AvatarMovieProperty role) => (slot.Avatar, slot.AvatarMovieProperty) = (avatar, role);
}
