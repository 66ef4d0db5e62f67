using Zephra.Net;

namespace Zephra.Shops;

public sealed class CreatePaymentCodeRequest : ServiceBaseRequest<string>
{
    public CreatePaymentCodeRequest(string address)
        : base(address, needsAuthorization: true) => (Request.Verb, Request.Url) = ("POST", address);

    protected override string? GetSuccessValue(HttpResponseData response) => PaymentJson.Read<Answer>(response)?.Code;

    private sealed record Answer(string? Code);
}
