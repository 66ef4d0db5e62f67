namespace Zephra.Net;

/// <summary>An answer that tells only of errors.</summary>
public sealed class EdgeErrorResponse
{
    public EdgeError[] Errors { get; set; } = [];
}
