using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public sealed class OpenMailRequest : ServiceBaseRequest<bool>
{
    private const int TooManyRequests = 429;

    /// <param name="address">The address for the question that the mail is about.</param>
    /// <param name="loginOfStranger">The name and culture of a player who cannot sign in; null for the one who is signed in.</param>
    public OpenMailRequest(string address, object? loginOfStranger)
        : base(address, needsAuthorization: loginOfStranger is null)
    {
        (Request.Verb, Request.Url) = ("POST", address);
        if (loginOfStranger is not null)
            Request.SetBody(JsonConvert.SerializeObject(loginOfStranger));
    }

    /// <summary>Whether the mail did not open because this machine has no browser.</summary>
    public bool LacksBrowser => GetResponseErrorMessage().Contains("\"noBrowser\"", StringComparison.Ordinal);

    /// <summary>Whether the player has only just opened a mail.</summary>
    public bool IsTooSoon => GetResponseCode() == TooManyRequests;

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
