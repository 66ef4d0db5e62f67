using Zephra.Net;

namespace Zephra.Account;

public sealed class OpenMailRequest : ServiceBaseRequest<bool>
{
    public OpenMailRequest(string address)
        : base(address, needsAuthorization: false) => (Request.Verb, Request.Url) = ("POST", address);

    /// <summary>Whether the mail did not open because this machine has no browser.</summary>
    public bool LacksBrowser => GetResponseErrorMessage().Contains("\"noBrowser\"", StringComparison.Ordinal);

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
