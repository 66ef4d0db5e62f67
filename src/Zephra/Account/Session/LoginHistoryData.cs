using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>A login that was used on this machine.</summary>
public sealed class LoginHistoryData
{
    public LoginHistoryData()
    {
    }

    public LoginHistoryData(Login login, string? refreshToken)
    {
        Id = login.Id;
        LoginName = login.LoginName;
        Password = login.Password;
        RefreshToken = refreshToken;
        IsGuest = login.IsGuest;
    }

    public string? Id { get; set; }

    public string? LoginName { get; set; }

    /// <summary>The login's password; null or empty if it is not remembered.</summary>
    public string? Password { get; set; }

    public string? RefreshToken { get; set; }

    /// <summary>Identifies the login by id and name, because two logins can share an id.</summary>
    [JsonIgnore]
    public string Key => $"{Id}\n{LoginName}";

    /// <summary>Stored in the settings instead of the login record, so that it is known even if the password cannot be read.</summary>
    [JsonIgnore]
    public bool IsGuest
    {
        get => App.Settings.Has(GuestSetting);
        set
        {
            if (value)
                App.Settings.Set(GuestSetting, 1);
            else
                App.Settings.Delete(GuestSetting);
        }
    }

    /// <summary>Whether the player has to type his password, because nothing is remembered with which he could be signed in.</summary>
    [JsonIgnore]
    public bool NeedsPassword => !IsGuest && string.IsNullOrEmpty(Password) && string.IsNullOrEmpty(RefreshToken);

    /// <summary>
    /// Whether the backend has refused this guest since the program started. He may have registered meanwhile, and then knows a password that he
    /// can type.
    /// </summary>
    [JsonIgnore]
    public bool WasRefused { get; set; }

    /// <summary>The player's place in the list, counted from 1; 0 while he has none. It outlasts all changes of his name.</summary>
    [JsonIgnore]
    public int Place
    {
        get => App.Settings.GetInt(PlaceSetting);
        set => App.Settings.Set(PlaceSetting, value);
    }

    private string GuestSetting => $"guest_{Id}";

    private string PlaceSetting => $"place_{Id}";

    /// <summary>Forgets how the list has shown the player.</summary>
    public void LeaveList()
    {
        App.Settings.Delete(PlaceSetting);
        KeptPortrait.Forget(Id);
    }

    public Login GenerateLogin() => new() { Id = Id, LoginName = LoginName, Password = Password };
}
