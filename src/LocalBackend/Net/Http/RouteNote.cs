namespace LocalBackend.Net;

/// <summary>Description of an endpoint for docs/wire.md.</summary>
/// <param name="Service">The class that answers.</param>
/// <param name="Access">Who may use the endpoint; null if it handles its connection itself.</param>
/// <param name="What">The method's name in words; empty if it has none.</param>
/// <param name="Operations">The GraphQL operations of the endpoint, if it has any.</param>
internal sealed record RouteNote(Type Service, Access? Access, string What, Operations? Operations);
