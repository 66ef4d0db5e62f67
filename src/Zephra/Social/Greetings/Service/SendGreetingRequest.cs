using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Social;

public sealed class SendGreetingRequest : ServiceFederationRequest<SendGreetingResponse>
{
    private const string AnswerPath = "data.greetings.sendGreeting";
    private const int TooManyRequests = 429;

    public SendGreetingRequest(string receiverProfileId, string greetingType)
        : base(needsAuthorization: true) =>
        FederationData = new() { GraphQLAssetAddress = "SendGreetings", Variables = new { greetingType, receiverProfileId, ignoreDailyCap = false } };

    protected override SendGreetingResponse? GetSuccessValue(HttpResponseData response) => ReadAt<SendGreetingResponse>(response, AnswerPath);

    /// <summary>If a greeting is sent too early, the refusal tells how long the player has to wait; it is returned like a normal answer.</summary>
    protected override SendGreetingResponse? GetFailureValue(HttpResponseData httpResponse)
    {
        if (httpResponse.StatusCode != TooManyRequests)
            return null;

        Failed = false;
        return JObject.Parse(httpResponse.ErrorMessage).SelectToken(AnswerPath)?.ToObject<SendGreetingResponse>();
    }
}
