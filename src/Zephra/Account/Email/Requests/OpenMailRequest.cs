using Zephra.Net;

namespace Zephra.Account;

public sealed class OpenMailRequest : ServiceBaseRequest<bool>
{
    public OpenMailRequest(string address)
        : base(address, needsAuthorization: false) => (Request.Verb, Request.Url) = ("POST", address);

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
