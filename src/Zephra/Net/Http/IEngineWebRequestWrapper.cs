namespace Zephra.Net;

/// <summary>One exchange with a server. What it tells is valid once it has been sent.</summary>
public interface IEngineWebRequestWrapper : IDisposable
{
    /// <summary>The address with its query.</summary>
    string Url { get; }

    /// <summary>0 where no answer came.</summary>
    long ResponseCode { get; }

    /// <summary>The server answered, but with a refusal.</summary>
    bool IsHttpError { get; }

    /// <summary>No usable answer came, or not in time.</summary>
    bool IsNetworkError { get; }

    /// <summary>No connection came about, so that the server cannot have got anything.</summary>
    bool IsUnsent => false;

    bool HasFailed => IsHttpError || IsNetworkError;

    string? Error { get; }

    /// <summary>Ends with the exchange, whatever its outcome; it never fails.</summary>
    Task Send();

    /// <summary>Null where no answer came.</summary>
    IReadOnlyDictionary<string, string>? GetResponseHeaders();

    string GetText();

    byte[] GetBytes();
}
