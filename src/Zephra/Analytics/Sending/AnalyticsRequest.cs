using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>A post that goes straight to its address: not in the player's name, past the queue of requests, and only once.</summary>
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

    /// <summary>0 where no answer came.</summary>
    public long GetResponseCode() => responseCode;

    public string? GetResponseError() => responseError;
}
