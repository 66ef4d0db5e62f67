namespace Zephra.Account;

/// <summary>What a player signs in with.</summary>
public sealed class Login : LoginBase
{
    public string? Id { get; set; }

    public LoginMethod Method { get; set; }

    /// <summary>The earliest date until the identity service has told it.</summary>
    public DateTime Created { get; set; }

    /// <summary>Whether the identity service has told of it.</summary>
    public bool HasData() => !string.IsNullOrEmpty(Id) && Created != default;

    public void Reset()
    {
        Created = default;
        Id = null;
        Method = LoginMethod.UsernameAndPassword;
    }
}
