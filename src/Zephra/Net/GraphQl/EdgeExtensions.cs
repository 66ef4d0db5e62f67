namespace Zephra.Net;

/// <summary>Ids with which the backend's developers find an error in their logs.</summary>
public sealed class EdgeExtensions
{
    public string? Path { get; set; }

    public string? TraceId { get; set; }

    public string? SpanId { get; set; }
}
