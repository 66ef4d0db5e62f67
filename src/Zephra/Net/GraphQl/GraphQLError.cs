namespace Zephra.Net;

/// <summary>An entry of an answer's list of errors.</summary>
public sealed class GraphQLError
{
    public string? Message { get; set; }

    public GraphQLExtensions? Extensions { get; set; }

    /// <summary>The service asks for a pause.</summary>
    public bool IsTooManyRequests() => IsTooManyRequests(Extensions?.Code, Message);

    internal static bool IsTooManyRequests(string? code, string? message) => code == "429" || message == "too many requests";
}
