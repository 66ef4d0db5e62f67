using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>A login that was used on this machine.</summary>
public sealed class LoginHistoryData
{
    public LoginHistoryData()
    {
    }

    public LoginHistoryData(Login login, string? refreshToken) =>
        (Id, LoginName, Password, RefreshToken) = (login.Id, login.LoginName, login.Password, refreshToken);

    public string? Id { get; set; }

    public string? LoginName { get; set; }

    /// <summary>Empty where it is not remembered.</summary>
    public string? Password { get; set; }

    public string? RefreshToken { get; set; }

    /// <summary>Names the login among all; two may share an id.</summary>
    [JsonIgnore]
    public string Key => $"{Id}\n{LoginName}";

    public Login GenerateLogin() => new() { Id = Id, LoginName = LoginName, Password = Password };
}
