namespace Zephra.Net;

/// <summary>A server's answer, or the reason why none arrived.</summary>
public class HttpResponseData
{
    /// <summary>The body of a refusal, or a description of the error if the body is empty. Empty after a success.</summary>
    public string ErrorMessage { get; set; } = "";

    /// <summary>The answer's headers; their names match in any letter case. Null if no answer arrived.</summary>
    public IReadOnlyDictionary<string, string>? Headers { get; set; }

    /// <summary>The HTTP status code; 0 if no answer arrived.</summary>
    public long StatusCode { get; set; }

    /// <summary>True if no answer arrived from the service itself. Status 504 comes from a gateway that has waited in vain.</summary>
    public bool IsNoAnswer => StatusCode is 0 or 504;

    /// <summary>Why no connection was made. If there was one, the server may have received the request even if no answer arrived.</summary>
    public ConnectionProblem Problem { get; set; }

    public bool Success { get; set; }

    public string Url { get; set; } = "";

    public bool HasNoContent() => StatusCode == 204;
}
