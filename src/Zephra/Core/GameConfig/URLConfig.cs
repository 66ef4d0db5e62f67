using Zephra.Assets;

namespace Zephra.Core;

/// <summary>The addresses of the help centre's pages.</summary>
[Authored]
public sealed class URLConfig
{
    public const string FallbackArticle = "";
    private const string VipArticle = "articles/5209369977490";

    /// <summary>The language part of the help centre's addresses. It depends on the player's country.</summary>
    public static string HelpDomain =>
        Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>()?.HelpDomain ?? CountryModel.DefaultHelpDomain;

    /// <summary>The help centre's address without the language part and what follows it.</summary>
    public string HelpDeskBaseUrl
    {
        get => BackendAddress.Resolve(field);
        set;
    } = "{backend}/hc";

    /// <summary>The address of a service that tells in which country this machine is.</summary>
    public string GeoLocationUrl
    {
        get => BackendAddress.Resolve(field);
        set;
    } = "{backend}/geoip/country";

    /// <summary>The paths of the articles, by the names of <see cref="HelpDeskArticle"/>.</summary>
    public Dictionary<string, string> HelpDeskURLs { get; set; } = new()
    {
        [nameof(HelpDeskArticle.Default)] = FallbackArticle,
        [nameof(HelpDeskArticle.Privacy)] = "articles/213208965",
        [nameof(HelpDeskArticle.Password)] = "articles/4592219379090",
        [nameof(HelpDeskArticle.Request)] = "requests/new",
        [nameof(HelpDeskArticle.Safety)] = "articles/209992885",
        [nameof(HelpDeskArticle.Terms)] = "articles/213892145",
        [nameof(HelpDeskArticle.Unsubscribe)] = VipArticle,
        [nameof(HelpDeskArticle.UpgradeSubscription)] = VipArticle,
        [nameof(HelpDeskArticle.UpgradeRecurring)] = VipArticle,
        [nameof(HelpDeskArticle.WhyMyVipIsMissing)] = VipArticle,
        [nameof(HelpDeskArticle.CompetitionRules)] = FallbackArticle,
        [nameof(HelpDeskArticle.ExistingPurchasePending)] = "articles/10212070665874",
        [nameof(HelpDeskArticle.CantClaim)] = "articles/10212135075346",
        [nameof(HelpDeskArticle.ProfileCantBuyProduct)] = "articles/10212097647122",
    };

    public List<HelpDeskArticleOverride> HelpDeskWebGLOverrides { get; set; } = [];

    public List<HelpDeskArticleOverride> HelpDeskIPhoneOverrides { get; set; } = [];

    public List<HelpDeskArticleOverride> HelpDeskAndroidOverrides { get; set; } = [];

    public string GetArticleUrl(HelpDeskArticle article) => GetArticleUrl(article, App.Platform.Name);

    /// <summary>Returns the address of an article on a platform. Only "android" and "ios" have pages of their own; all others share theirs.</summary>
    public string GetArticleUrl(HelpDeskArticle article, string targetPlatform)
    {
        var name = article.ToString();
        var path = GetPlatformOverrides(targetPlatform).Find(other => other.Id == name)?.Value
            ?? HelpDeskURLs.GetValueOrDefault(name, FallbackArticle);
        return $"{HelpDeskBaseUrl}/{HelpDomain}/{path}";
    }

    public List<HelpDeskArticleOverride> GetPlatformOverrides(string platform) => platform switch
    {
        "android" => HelpDeskAndroidOverrides,
        "ios" => HelpDeskIPhoneOverrides,
        _ => HelpDeskWebGLOverrides,
    };
}
