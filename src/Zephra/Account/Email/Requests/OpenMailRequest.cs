using Zephra.Net;

namespace Zephra.Account;

public sealed class OpenMailRequest : ServiceBaseRequest<bool>
{
    private const int TooManyRequests = 429;

    public OpenMailRequest(string address)
        : base(address, needsAuthorization: false) => (Request.Verb, Request.Url) = ("POST", address);

    /// <summary>Whether the mail did not open because this machine has no browser.</summary>
    public bool LacksBrowser => GetResponseErrorMessage().Contains("\"noBrowser\"", StringComparison.Ordinal);

    /// <summary>Whether the player has only just opened a mail.</summary>
    public bool IsTooSoon => GetResponseCode() == TooManyRequests;

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
