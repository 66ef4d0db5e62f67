/*
 * Gives requests about competitions their common path, verb and authorization, and reads a text
 * answer as JSON into T unless a derived class overrides GetSuccessValue.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>A request about competitions.</summary>
public abstract class CompetitionRequest<T> : ServiceBaseRequest<T>
{
    /// <summary>
    /// A null in the JSON leaves the member at its default, and times are read as UTC.
    /// </summary>
    private static readonly JsonSerializerSettings Settings = new() { DateTimeZoneHandling = DateTimeZoneHandling.Utc, NullValueHandling = NullValueHandling.Ignore };

    /// <summary>
    /// The given segments follow the game and the culture: "competitions", "active" ends in
    /// culture/{name}/competitions/active.
    /// </summary>
    protected CompetitionRequest(string verb, params string?[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetCompetitions(), needsAuthorization: true)
    {
        Request.Verb = verb;
        SetPath(["v1", "games", ServiceHelper.CurrentGameId, "culture", Managers.LocalizationManager.FormattingCulture.Name, .. path]);
    }

    protected static string? CurrentProfileId => ServiceHelper.CurrentProfileId;

    protected override T? GetSuccessValue(HttpResponseData response) => Read<T>(response);

    /// <summary>
    /// An empty body gives default, which is null for a class or an array, without reaching the
    /// parser.
    /// </summary>
    protected static TAnswer? Read<TAnswer>(HttpResponseData response) =>
        BodyOf(response) is { Length: > 0 } body ? JsonConvert.DeserializeObject<TAnswer>(body, Settings) : default;

    protected static string BodyOf(HttpResponseData response) => (response as HttpResponseDataText)?.Text ?? "";
}
