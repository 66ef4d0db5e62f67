/*
 * Holds one error from an EdgeErrorResponse, with ids for tracing it.
 */
namespace Zephra.Net;

public sealed class EdgeError
{
    public string? Message { get; set; }

    public EdgeExtensions? Extensions { get; set; }
}
