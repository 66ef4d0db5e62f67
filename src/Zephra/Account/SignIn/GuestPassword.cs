namespace Zephra.Account;

/// <summary>Generates the passwords of guests. The guest never sees his password; only his machine stores it.</summary>
public static class GuestPassword
{
    private const string Prefix = "pass";

    public static string Create() => Prefix + Guid.NewGuid().ToString("N");

    public static bool Is(string? password) =>
        password?.StartsWith(Prefix, StringComparison.Ordinal) == true && Guid.TryParseExact(password[Prefix.Length..], "N", out _);
}
