using Zephra.Net;

namespace Zephra.Social;

/// <summary>The base of all requests about a player's attributes.</summary>
public abstract class ProfileAttributesRequest : ServiceBaseRequest<ProfileAttributes>
{
    private protected ProfileAttributesRequest(string? profileId, string? gameId = null)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileAttributes(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/games/{gameId ?? GameConfig.Instance.EnvironmentConfig.GameId}/attributes";

    protected override bool IsHarmlessTwice => true;

    /// <summary>A change may be confirmed without a word.</summary>
    protected override ProfileAttributes? GetSuccessValue(HttpResponseData response) =>
        ((HttpResponseDataText)response).Text is { Length: > 0 } text ? ProfileAttributes.Parse(text) : OnlyReads ? null : new();

    /// <summary>Sets the request's body; values that are null are left out.</summary>
    private protected void SetBody(string? avatarId, Dictionary<string, object?>? additionalData, IReadOnlyCollection<string>? changed = null)
    {
        var body = new Dictionary<string, object?>();
        if (avatarId is not null)
            body["avatarId"] = avatarId;
        if (additionalData is not null)
            body["additionalData"] = additionalData;
        if (changed is not null && DataModels.Get<DiscoveryDataModel>().KnowsAdditions)
            body["changed"] = changed;
        Request.SetBody(JsonText.Write(body));
    }
}
