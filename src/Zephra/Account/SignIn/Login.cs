namespace Zephra.Account;

/// <summary>The name and password with which a player signs in.</summary>
public sealed class Login : LoginBase
{
    public string? Id { get; set; }

    public LoginMethod Method { get; set; }

    /// <summary>The time at which the login was created; the default value until the identity service has sent it.</summary>
    public DateTime Created { get; set; }

    /// <summary>Whether the identity service has sent the login's data.</summary>
    public bool HasData() => !string.IsNullOrEmpty(Id) && Created != default;

    public void Reset()
    {
        Created = default;
        Id = null;
        Method = LoginMethod.UsernameAndPassword;
    }
}
