/*
 * Waits a second and for a signed-in player, then draws a random news item with a picture and puts
 * it in place of the logo. SetupNewsData starts this work, cancelling an earlier run, and keeps
 * its token source in fetch. ShowNewsState starts it only if no source is kept. Hiding, clearing
 * or releasing the view cancels the token.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Hud;

namespace Vyx2.Account;

/// <summary>A loading screen that replaces the logo by a news item if loading takes longer.</summary>
public sealed class SplashScreenWithNewsView : SplashScreenTemplateView
{
    private const int MaxRetries = 3;
    private const double SecondsWithoutNews = 1;

    /// <summary>
    /// Stays set after the news has appeared, so a value means that a fetch was started, not that
    /// it is still running.
    /// </summary>
    private CancellationTokenSource? fetch;
    /// <summary>
    /// Owned by this view, which destroys it when another picture replaces it and on release.
    /// </summary>
    private Texture? picture;

    [Authored]
    private SceneObject NewsContainer { get; set; } = null!;

    [Authored]
    private Image NewsImage { get; set; } = null!;

    [Authored]
    private TextGraphic NewsHeaderBubble { get; set; } = null!;

    [Authored]
    private TextGraphic NewsBodyBubble { get; set; } = null!;

    [Authored]
    private SceneObject LogoContainer { get; set; } = null!;

    public void ShowNewsState(bool isEnabled)
    {
        if (!isEnabled)
            ClearNewsData();
        else if (fetch is null)
            SetupNewsData();
    }

    public void SetupNewsData()
    {
        CancelToken();
        fetch = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        ShowNews(fetch.Token).Detach("The loading screen has no news");
    }

    public void ClearNewsData()
    {
        CancelToken();
        ShowInPlaceOfLogo(false);
    }

    public override void Hide()
    {
        base.Hide();
        // Brings the logo back, so that the next Show does not begin with old news.
        ClearNewsData();
    }

    protected override void Release()
    {
        CancelToken();
        picture?.DestroyNow();
        base.Release();
    }

    private static async Task<NewsItem?> GetRandomNewsWithImage(CancellationToken token)
    {
        for (var attempt = 0; attempt < MaxRetries; attempt++)
        {
            // A missing or empty list ends the search at once. Only a list in which no item has a
            // picture is requested again, up to three times in all.
            if (await NewsService.GetNews(TypeFilter.All, GenderFilter.All, VipFilter.All, AgeFilter.Underage, token) is not { Count: > 0 } news)
                break;
            if (news.Where(item => !string.IsNullOrEmpty(item.ImageUrl)).Shuffle().FirstOrDefault() is { } drawn)
                return drawn;
        }

        return null;
    }

    private async Task ShowNews(CancellationToken token)
    {
        await App.Loop.Seconds(SecondsWithoutNews, token);
        // Without a signed-in player with an id this goes on until the token is cancelled, and no
        // news is requested.
        await App.Loop.Until(() => Current.IsSignedIn && !string.IsNullOrWhiteSpace(Current.Profile?.Id), token);

        var texts = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
        await texts.LoadData(VYX2LocalizationSource.Marketing, token);
        if (await GetRandomNewsWithImage(token) is not { } item)
            return;

        var loaded = await NewsService.GetNewsImage(item.ImageUrl!, token);
        // Destroyed only after the download, so the old picture stays if that throws.
        picture?.DestroyNow();
        picture = loaded;
        // Without a picture the texts still take the logo's place.
        NewsImage.Sprite = loaded is null ? null : new Sprite(loaded);
        NewsHeaderBubble.Text = Translate(item.Title);
        NewsBodyBubble.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(Translate(item.Text));
        ShowInPlaceOfLogo(true);

        string Translate(string? key) => texts.TryGetValue(VYX2LocalizationSource.Marketing, key ?? "", out var text) ? text : "";
    }

    private void ShowInPlaceOfLogo(bool showsNews)
    {
        NewsContainer.SetActive(showsNews);
        LogoContainer.SetActive(!showsNews);
    }

    private void CancelToken()
    {
        fetch?.Cancel();
        fetch?.Dispose();
        // Lets the next ShowNewsState(true) start a new fetch.
        fetch = null;
    }
}
