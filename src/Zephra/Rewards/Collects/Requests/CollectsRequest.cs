/*
 * Puts the path parts of a subclass below the current profile and game, and hands the answer's
 * text to the subclass's Read.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>A request about the rewards that wait for the signed-in player.</summary>
public abstract class CollectsRequest<T> : ServiceBaseRequest<T>
{
    protected CollectsRequest(params string?[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileCollects(), needsAuthorization: true) =>
        SetPath(["v3", "profiles", ServiceHelper.CurrentProfileId, "games", ServiceHelper.CurrentGameId, .. path]);

    protected abstract T? Read(string text);

    /// <summary>
    /// Call it once, after the path is set, because it appends the query to the finished address; a
    /// null token is sent as an empty value.
    /// </summary>
    protected void AskForPage(string? token) => Request.Url += "?paginationToken=" + Uri.EscapeDataString(token ?? "");

    /// <summary>
    /// An empty or missing text gives the default of T, so Read only ever gets text with content.
    /// </summary>
    protected override T? GetSuccessValue(HttpResponseData response) =>
        ((HttpResponseDataText)response).Text is { Length: > 0 } text ? Read(text) : default;
}
