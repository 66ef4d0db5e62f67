namespace LocalBackend.Net;

/// <summary>What is to go wrong with the next call whose path holds a text.</summary>
/// <param name="Status">It is refused with this; without one, it is carried out and its answer gets lost.</param>
internal sealed record Fault(string PathPart, int? Status);
