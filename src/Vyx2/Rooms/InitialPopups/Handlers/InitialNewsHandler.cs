/*
 * Compares the loaded news with the item ids stored for this profile, and opens the news centre if
 * an unseen one counts. ShouldShow must run before ShowPopupAsync, because it fills the list that
 * is then stored as seen. Both variants of the handler use the same settings key, so what one of
 * them has shown is no longer new for the other.
 */
using Newtonsoft.Json;
using Vyx2.Account;
using Vyx2.Hud;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the news if they contain something that the player has not seen.</summary>
/// <param name="isForFestivals">Whether only news of festivals count. They are shown earlier than other news.</param>
public sealed class InitialNewsHandler(bool isForFestivals = false) : InitialPopupHandlerBase
{
    private const string NewsCenterBaseKey = "NewsCenterShownTimes";

    private IReadOnlyList<NewsItem>? newsItems;

    public override bool IsOnlyForToday => isForFestivals;

    private static string Key => NewsCenterBaseKey + Current.Profile?.Id;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        newsItems = await NewsService.GetNews(MyProfile.Instance.Attributes?.Gender?.ToLowerInvariant(), Current.Profile?.IsMember == true, cancellationToken)
            ?? throw new ServiceException("The news did not come.");
        var seen = LoadWatchModel()?.SeenItemIds ?? [];
        return newsItems.Any(item => !seen.Contains(item.Id) && (!isForFestivals || NewsLinks.DestinationOf(item) == NewsCenter.FeatureType.OPEN_ROOM));
    }

    public override Task ShowPopupAsync(CancellationToken token)
    {
        var popup = ServiceLocator.GetInstance<INewsCenter>().Open();
        // Replaces the old list with all loaded items, not only those of festivals, so ids that
        // have left the news drop out.
        App.Settings.Set(Key, FieldJson.Write(new NewsWatchedModel { SeenItemIds = [.. newsItems!.Select(static item => item.Id)] }));
        return CloseWith([popup], token);
    }

    private static NewsWatchedModel? LoadWatchModel()
    {
        // Missing or unreadable text gives null, which ShouldShow takes as nothing seen.
        try
        {
            return App.Settings.GetText(Key) is { Length: > 0 } stored ? FieldJson.Read<NewsWatchedModel>(stored) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
