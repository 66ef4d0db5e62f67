namespace Zephra.SignIn;

public abstract class LoginBase
{
    public bool IsGuest { get; set; }

    /// <summary>The region's two letters, "|" and the name.</summary>
    public string? LoginName { get; set; }

    public string? Password { get; set; }
}
