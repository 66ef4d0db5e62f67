/*
 * Asks the backend for the news of this game in one culture and reads the JSON answer into
 * NewsItems. The two public constructors differ in their parameters; both first pass through the
 * private one, which sets the address.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Hud;

public sealed class GetNewsRequest : ServiceBaseRequest<IReadOnlyList<NewsItem>>
{
    public GetNewsRequest(string? genders, bool isVip) : this(OwnCulture)
    {
        // A null is sent as an empty value, so the parameter is present in every request.
        Request.AddParameter("genders", genders ?? "");
        Request.AddParameter("vip", isVip ? "onlyvips" : "onlynonvips");
    }

    /// <summary>
    /// Sends the filters by their member names, such as "OnlyVips". A missing or empty culture in
    /// the profile is replaced by that of the default country.
    /// </summary>
    public GetNewsRequest(GenderFilter genderFilter, VipFilter vipFilter, AgeFilter ageFilter, TypeFilter typeFilter)
        : this(OwnCulture is { Length: > 0 } own ? own : CountryModel.GetDefaultCountryModel().Culture)
    {
        Request.AddParameter("genders", genderFilter.ToString());
        Request.AddParameter("vip", vipFilter.ToString());
        Request.AddParameter("age", ageFilter.ToString());
        Request.AddParameter("type", typeFilter.ToString());
    }

    private GetNewsRequest(string? culture) : base(DataModels.Get<DiscoveryDataModel>().GetNews(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/games/{GameConfig.Instance.EnvironmentConfig.GameId}/culture/{culture}/news";

    private static string? OwnCulture => DataModels.Get<UserSession>().Profile?.Culture;

    protected override IReadOnlyList<NewsItem>? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<List<NewsItem>>(((HttpResponseDataText)response).Text!);
}
