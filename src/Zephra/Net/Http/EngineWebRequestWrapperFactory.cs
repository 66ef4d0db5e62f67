/*
 * Chooses address and content by verb, then copies the headers onto whichever part of the message
 * accepts them. The result is not sent yet; the wrapper does that.
 */
namespace Zephra.Net;

/// <summary>Turns request data into HTTP messages.</summary>
public sealed class EngineWebRequestWrapperFactory : IEngineWebRequestWrapperFactory
{
    private const string ContentType = "Content-Type";

    public IEngineWebRequestWrapper GetWrapper(HttpRequestData data)
    {
        // Parameters go into the address for GET and DELETE, and into a form for a POST without a
        // body. A PUT ignores them and may have no content at all.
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
            // HttpClient accepts Content-Type only on the content. The old value is removed first
            // so that the caller's replaces it; without content, the header is dropped.
            if (!name.Equals(ContentType, StringComparison.OrdinalIgnoreCase))
                message.Headers.TryAddWithoutValidation(name, value);
            else if (content is not null && content.Headers.Remove(ContentType))
                content.Headers.TryAddWithoutValidation(ContentType, value);
        }

        return new EngineWebRequestWrapper(message, url, data.Type);
    }

    private static HttpContent? BodyOf(HttpRequestData data)
    {
        if (data.GetBodyBytes() is not { } bytes)
            return null;

        var content = new ByteArrayContent(bytes);
        // Only a default: a Content-Type among the request's headers replaces it later.
        content.Headers.TryAddWithoutValidation(ContentType, data.RequestHeaderType);
        return content;
    }
}
