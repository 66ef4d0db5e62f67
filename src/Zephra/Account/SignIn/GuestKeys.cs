namespace Zephra.Account;

/// <summary>
/// The way back for guests whose password this machine can no longer read. Only a backend that runs inside the program, and so for
/// this very player, has one: nobody else can reach it.
/// </summary>
public static class GuestKeys
{
    private static readonly StaticState<Func<string, string, bool>?> Current = new(static () => null);

    /// <summary>Gives the guest with that name and region a new password; false where there is no such guest.</summary>
    public static Func<string, string, bool>? Replace
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <returns>The new password, or none.</returns>
    public static async Task<string?> TryReplace(string loginName)
    {
        var password = GuestPassword.Create();
        return Replace is { } replace && await Task.Run(() => replace(loginName, password)) ? password : null;
    }
}
