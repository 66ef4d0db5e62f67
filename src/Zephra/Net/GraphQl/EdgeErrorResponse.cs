namespace Zephra.Net;

/// <summary>An answer that consists only of errors.</summary>
public sealed class EdgeErrorResponse
{
    public EdgeError[] Errors { get; set; } = [];
}
