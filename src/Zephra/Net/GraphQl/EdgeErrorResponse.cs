namespace Zephra.Net;

/// <summary>An answer that tells only of errors.</summary>
public sealed class EdgeErrorResponse
{
    public EdgeError[] Errors { get; set; } = [];
}

public sealed class EdgeError
{
    public string? Message { get; set; }

    public EdgeExtensions? Extensions { get; set; }
}

/// <summary>Where the backend's people find the error.</summary>
public sealed class EdgeExtensions
{
    public string? Path { get; set; }

    public string? TraceId { get; set; }

    public string? SpanId { get; set; }
}
