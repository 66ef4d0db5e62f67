using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Hud;

internal sealed class News(Backend backend) : IService
{
    /// <summary>Query parameters that filter the news, each with the member of a news item that it is compared with.</summary>
    private static readonly (string Parameter, string Member)[] Filters =
        [("genders", "gender"), ("vip", "vip"), ("age", "age"), ("type", "newsType")];

    private readonly NewsItems items = new(backend);

    public string Id => "news";

    public void Map(Routes routes) => routes.Get("/v1/games/{gameId}/culture/{culture}/news", Access.Anyone, call =>
        Reply.Json(new JArray(items.Today.Where(item => IsWanted(call, item)))));

    /// <summary>Whether the sender wants this item. Items for the loading screen are only sent if the request names a type.</summary>
    private static bool IsWanted(Call call, JToken item) =>
        Filters.All(filter => Passes(call, item, filter))
        && (call.Query("type") is not null || !string.Equals((string?)item["newsType"], "LoadingScreen", StringComparison.OrdinalIgnoreCase));

    private static bool Passes(Call call, JToken item, (string Parameter, string Member) filter) =>
        call.Query(filter.Parameter) is not { } wanted || IsAny(wanted) || item[filter.Member]?.ToString() is not { } value || IsAny(value)
        || string.Equals(wanted, value, StringComparison.OrdinalIgnoreCase);

    private static bool IsAny(string value) => string.Equals(value, "All", StringComparison.OrdinalIgnoreCase);
}
