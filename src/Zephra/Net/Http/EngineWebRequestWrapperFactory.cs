using System.Net;

namespace Zephra.Net;

/// <summary>Turns request data into messages for one client, whose connections all requests share.</summary>
public sealed class EngineWebRequestWrapperFactory : IEngineWebRequestWrapperFactory
{
    private const string ContentType = "Content-Type";

    /// <summary>Counted after unpacking; creations of players, the largest answers, stay far below it.</summary>
    private const int MostBytes = 64 * 1024 * 1024;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    })
    {
        MaxResponseContentBufferSize = MostBytes,
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public IEngineWebRequestWrapper GetWrapper(HttpRequestData data)
    {
        var (url, content) = data.Verb switch
        {
            "GET" or "DELETE" => (data.Url + data.CreateQueryParameterString(), null),
            "POST" => (data.Url, BodyOf(data) ?? new FormUrlEncodedContent(data.Parameters)),
            "PUT" => (data.Url, BodyOf(data)),
            _ => throw new NotImplementedException($"Requests with the verb {data.Verb} are not supported."),
        };

        var message = new HttpRequestMessage { Method = new HttpMethod(data.Verb), Content = content };
        foreach (var (name, value) in data.Headers)
        {
            if (!name.Equals(ContentType, StringComparison.OrdinalIgnoreCase))
                message.Headers.TryAddWithoutValidation(name, value);
            else if (content is not null && content.Headers.Remove(ContentType))
                content.Headers.TryAddWithoutValidation(ContentType, value);
        }

        return new EngineWebRequestWrapper(Client, message, url, data.Type);
    }

    private static HttpContent? BodyOf(HttpRequestData data)
    {
        if (data.GetBodyBytes() is not { } bytes)
            return null;

        var content = new ByteArrayContent(bytes);
        content.Headers.TryAddWithoutValidation(ContentType, data.RequestHeaderType);
        return content;
    }
}
