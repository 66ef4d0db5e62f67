using System.Diagnostics.CodeAnalysis;

namespace Zephra.Core;

/// <summary>The address of the backend that this run uses. In the settings, "{backend}" stands for it.</summary>
public static class BackendAddress
{
    private const string Placeholder = "{backend}";

    /// <summary>The default is the address of a local backend that was started separately.</summary>
    private static readonly StaticState<string> Current = new(() => "http://127.0.0.1:7700");

    /// <summary>Scheme, host, port and any path, without a slash at the end.</summary>
    public static string Value
    {
        get => Current.Value;
        set => Current.Value = value.TrimEnd('/');
    }

    public static string Resolve(string address) => address.Replace(Placeholder, Value, StringComparison.Ordinal);

    /// <summary>
    /// Reads a complete address. Unencrypted connections are allowed only to this machine itself, and any to this machine only if the backend is on it: one
    /// elsewhere must not lead the game to programs that trust whoever is here.
    /// </summary>
    public static bool TryRead(string text, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(text, UriKind.Absolute, out address)
        && (address.IsLoopback ? address.Scheme is "http" or "https" && new Uri(Value).IsLoopback : address.Scheme == Uri.UriSchemeHttps);
}
