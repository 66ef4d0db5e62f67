namespace Zephra.Account;

/// <summary>
/// Gives guests a new password if this machine can no longer read the old one. Works only with the backend that runs inside the program:
/// since nobody else can reach that backend, the player must be the guest himself.
/// </summary>
public static class GuestKeys
{
    private static readonly StaticState<Func<string, string, bool>?> Current = new(static () => null);

    /// <summary>Sets a new password (second argument) for a guest's login name with region. Gives false if there is no such guest.</summary>
    public static Func<string, string, bool>? Replace
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <returns>The new password, or null if it could not be replaced.</returns>
    public static async Task<string?> TryReplace(string loginName)
    {
        var password = GuestPassword.Create();
        return Replace is { } replace && await Task.Run(() => replace(loginName, password)) ? password : null;
    }
}
