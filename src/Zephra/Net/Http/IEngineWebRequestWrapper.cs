namespace Zephra.Net;

/// <summary>One exchange with a server. The properties are valid once <see cref="Send"/> has ended.</summary>
public interface IEngineWebRequestWrapper : IDisposable
{
    /// <summary>The address with its query string.</summary>
    string Url { get; }

    /// <summary>The HTTP status code; 0 if no answer arrived.</summary>
    long ResponseCode { get; }

    /// <summary>True if the server answered with an error code.</summary>
    bool IsHttpError { get; }

    /// <summary>True if no usable answer arrived in time.</summary>
    bool IsNetworkError { get; }

    /// <inheritdoc cref="HttpResponseData.Problem"/>
    ConnectionProblem Problem => ConnectionProblem.None;

    bool HasFailed => IsHttpError || IsNetworkError;

    string? Error { get; }

    /// <summary>Makes the exchange. The task never fails; the properties tell the outcome.</summary>
    Task Send();

    /// <summary>The answer's headers; null if no answer arrived.</summary>
    IReadOnlyDictionary<string, string>? GetResponseHeaders();

    string GetText();

    byte[] GetBytes();
}
