using System.Diagnostics.CodeAnalysis;

namespace Zephra.Core;

/// <summary>The backend that this run of the program talks to; the addresses in the settings begin with "{backend}".</summary>
public static class BackendAddress
{
    private const string Placeholder = "{backend}";

    /// <summary>Where a local backend listens that was started alone.</summary>
    private static readonly StaticState<string> Current = new(() => "http://127.0.0.1:7700");

    /// <summary>Scheme, host, port and any path, without a slash at the end.</summary>
    public static string Value
    {
        get => Current.Value;
        set => Current.Value = value.TrimEnd('/');
    }

    public static string Resolve(string address) => address.Replace(Placeholder, Value, StringComparison.Ordinal);

    /// <summary>Reads a whole address. Only this machine itself is spoken to in the clear.</summary>
    public static bool TryRead(string text, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(text, UriKind.Absolute, out address)
        && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));
}
