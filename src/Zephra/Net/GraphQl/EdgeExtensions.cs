namespace Zephra.Net;

/// <summary>Where the backend's people find the error.</summary>
public sealed class EdgeExtensions
{
    public string? Path { get; set; }

    public string? TraceId { get; set; }

    public string? SpanId { get; set; }
}
