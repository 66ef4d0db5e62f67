namespace Zephra.Account;

/// <summary>The password that the game makes up for a guest. Only his machine knows it.</summary>
public static class GuestPassword
{
    private const string Prefix = "pass";

    public static string Create() => Prefix + Guid.NewGuid().ToString("N");

    public static bool Is(string? password) =>
        password?.StartsWith(Prefix, StringComparison.Ordinal) == true && Guid.TryParseExact(password[Prefix.Length..], "N", out _);
}
