using Newtonsoft.Json;
using Vyx2.Account;
using Vyx2.Hud;
using Zephra.Hud;

namespace Vyx2.Rooms;

/// <summary>Opens the news when there is something that the player has not seen.</summary>
public sealed class InitialNewsHandler : InitialPopupHandlerBase
{
    private const string NewsCenterBaseKey = "NewsCenterShownTimes";

    private IReadOnlyList<NewsItem>? newsItems;

    private static string Key => NewsCenterBaseKey + Current.Profile?.Id;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        newsItems = await NewsService.GetNews(MyProfile.Instance.Attributes?.Gender?.ToLowerInvariant(), Current.Profile?.IsMember == true, cancellationToken);
        return newsItems is not null && !(LoadWatchModel()?.SeenItemIds is { } seen && newsItems.All(item => seen.Contains(item.Id)));
    }

    public override Task ShowPopupAsync(CancellationToken token)
    {
        var popup = ServiceLocator.GetInstance<INewsCenter>().Open();
        App.Settings.Set(Key, FieldJson.Write(new NewsWatchedModel { SeenItemIds = [.. newsItems!.Select(static item => item.Id)] }));
        return CloseWith([popup], token);
    }

    private static NewsWatchedModel? LoadWatchModel()
    {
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
