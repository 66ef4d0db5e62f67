namespace LocalBackend.Net;

/// <summary>What a route says of itself in docs/wire.md.</summary>
/// <param name="Service">The class that answers.</param>
/// <param name="Access">None for a bare connection.</param>
/// <param name="What">The method's name in words, where it has one.</param>
/// <param name="Operations">What can be asked there by name.</param>
internal sealed record RouteNote(Type Service, Access? Access, string What, Operations? Operations);
