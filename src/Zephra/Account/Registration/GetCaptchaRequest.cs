using Engine.Drawing;
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Fetches a captcha: a picture of a text that the next new player has to type.</summary>
public sealed class GetCaptchaRequest : ServiceEdgeRequest<(string Id, Texture Picture)?>
{
    private static readonly StaticState<string?> Last = new(() => null);

    public GetCaptchaRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: false) =>
        GraphQLQuery = new GraphQLQuery { Query = "query GetCaptcha{ captcha { id image } }" };

    /// <summary>The id of the last captcha; null before the first one.</summary>
    public static string? CaptchaId => Last.Value;

    protected override (string Id, Texture Picture)? GetSuccessValue(HttpResponseData response)
    {
        if (!GetResultDataDictionary(response).TryGetDict("captcha", out var captcha))
            return null;

        Last.Value = captcha.GetString("id");
        return captcha.GetString("image") is { Length: > 0 } image ? (Last.Value ?? "", Texture.DecodeOfStranger(Convert.FromBase64String(image), "captcha")) : null;
    }
}
