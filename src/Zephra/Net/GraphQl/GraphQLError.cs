namespace Zephra.Net;

/// <summary>One error in the error list of an answer.</summary>
public sealed class GraphQLError
{
    public string? Message { get; set; }

    public GraphQLExtensions? Extensions { get; set; }

    /// <summary>Whether the service asks the client to pause.</summary>
    public bool IsTooManyRequests() => IsTooManyRequests(Extensions?.Code, Message);

    internal static bool IsTooManyRequests(string? code, string? message) => code == "429" || message == "too many requests";
}
