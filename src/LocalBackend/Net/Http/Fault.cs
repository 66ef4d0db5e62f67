namespace LocalBackend.Net;

/// <summary>A failure that a test orders for the next request whose path contains a text.</summary>
/// <param name="Status">Status with which the request is refused. Null means that it is carried out but its answer is lost.</param>
internal sealed record Fault(string PathPart, int? Status);
