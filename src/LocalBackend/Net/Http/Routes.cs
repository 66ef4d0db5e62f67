using System.Text.RegularExpressions;

namespace LocalBackend.Net;

/// <summary>Adds the endpoints of one service. Their paths begin with the service's discovery id.</summary>
internal sealed partial class Routes(IEndpointRouteBuilder endpoints, CallHandler calls, IService service)
{
    public const int DefaultBodyLimit = 256 * 1024;

    public void Get(string path, Access access, Func<Call, Reply> answer) => Add("GET", path, access, answer);

    public void Post(string path, Access access, Func<Call, Reply> answer, int bodyLimit = DefaultBodyLimit) =>
        Add("POST", path, access, answer, bodyLimit);

    public void Put(string path, Access access, Func<Call, Reply> answer, int bodyLimit = DefaultBodyLimit) =>
        Add("PUT", path, access, answer, bodyLimit);

    public void Delete(string path, Access access, Func<Call, Reply> answer) => Add("DELETE", path, access, answer);

    /// <summary>Adds an endpoint for files that are the same for everybody. It runs outside any transaction.</summary>
    /// <param name="path">The path below the service's address.</param>
    /// <param name="find">Finds the file for the values in the path.</param>
    public void Files(string path, Func<RouteValueDictionary, Reply> find) => Map("GET", path, Access.Anyone, find, http => calls.HandOut(http, find));

    /// <summary>Adds an address for GraphQL operations.</summary>
    public void GraphQl(Operations operations, string path = "/graphql") => Post(path, Access.Anyone, operations.Answer);

    /// <summary>Adds an endpoint that handles its connection itself, such as a socket. It runs outside any transaction.</summary>
    public void Raw(string path, RequestDelegate handler) =>
        endpoints.Map(FullPath(path), handler).WithMetadata(new RouteNote(service.GetType(), Access: null, NameOf(handler), Operations: null));

    private void Add(string verb, string path, Access access, Func<Call, Reply> answer, int bodyLimit = 0) =>
        Map(verb, path, access, answer, http => calls.Handle(http, access, answer, bodyLimit));

    private void Map(string verb, string path, Access access, Delegate answer, RequestDelegate handler) =>
        endpoints.MapMethods(FullPath(path), [verb], handler).WithMetadata(new RouteNote(service.GetType(), access, NameOf(answer), answer.Target as Operations));

    /// <summary>The method's name in words. It is empty for a lambda, whose path says enough.</summary>
    private static string NameOf(Delegate handler) => handler.Method.Name is [not '<', ..] name ? Words().Replace(name, word => $" {word.Value.ToLowerInvariant()}").Trim() : "";

    private string FullPath(string path) => path.StartsWith("~/", StringComparison.Ordinal) ? path[1..] : $"/{service.Id}{path}";

    [GeneratedRegex("[A-Z][a-z]*")]
    private static partial Regex Words();
}
