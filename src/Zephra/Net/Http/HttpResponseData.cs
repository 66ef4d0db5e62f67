namespace Zephra.Net;

/// <summary>An answer, or the reason why there is none.</summary>
public class HttpResponseData
{
    /// <summary>The body of a refusal where it has one; empty after a success.</summary>
    public string ErrorMessage { get; set; } = "";

    /// <summary>Found in any letter case; null where no answer came.</summary>
    public IReadOnlyDictionary<string, string>? Headers { get; set; }

    /// <summary>0 where no answer came.</summary>
    public long StatusCode { get; set; }

    /// <summary>No connection came about, so that the server cannot have got anything.</summary>
    public bool IsUnsent { get; set; }

    public bool Success { get; set; }

    public string Url { get; set; } = "";

    public bool HasNoContent() => StatusCode == 204;
}
