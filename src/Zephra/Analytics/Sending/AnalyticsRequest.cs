using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>A POST request that is sent directly: without the player's token, without the queue for other requests, and without retries.</summary>
public sealed class AnalyticsRequest
{
    private HttpRequestData data = new();
    private long responseCode;
    private string? responseError;

    public void Initialize(string url) => data = new HttpRequestData { Url = url, Verb = "POST", Type = HttpRequestData.RequestType.Bytes };

    public async Task Send(byte[] bytes)
    {
        data.SetBody(bytes);
        using var exchange = HttpRequest.RequestFactory.GetWrapper(data);
        await exchange.Send();
        (responseCode, responseError) = (exchange.ResponseCode, exchange.Error);
    }

    /// <summary>Gives the HTTP status, or 0 if no answer came.</summary>
    public long GetResponseCode() => responseCode;

    public string? GetResponseError() => responseError;
}
