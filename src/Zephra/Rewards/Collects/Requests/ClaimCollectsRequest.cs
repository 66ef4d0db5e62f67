using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>A claim, which tells a reward that is gone from any other failure.</summary>
public abstract class ClaimCollectsRequest<T> : CollectsRequest<T>
{
    private const int NotFound = 404;

    protected ClaimCollectsRequest(Dictionary<string, object?> body, params string?[] path)
        : base([.. path, "claim"])
    {
        Request.Verb = "PUT";
        Request.SetBody(JsonText.Write(body));
    }

    protected override T? GetFailureValue(HttpResponseData httpResponse) =>
        httpResponse.StatusCode == NotFound ? throw new ServiceNotFoundException(GetResponseErrorMessage()) : base.GetFailureValue(httpResponse);
}
