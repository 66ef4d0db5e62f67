using Zephra.Net;

namespace Zephra.Shops;

public sealed class CreatePaymentCodeRequest : ServiceBaseRequest<string>
{
    public CreatePaymentCodeRequest(string address)
        : base(address, needsAuthorization: true) => (Request.Verb, Request.Url) = ("POST", address);

    /// <summary>A code that is not used changes nothing, and no page may open for a player who has left the shop.</summary>
    protected override bool OnlyReads => true;

    protected override string? GetSuccessValue(HttpResponseData response) => PaymentJson.Read<Answer>(response)?.Code;

    private sealed record Answer(string? Code);
}
