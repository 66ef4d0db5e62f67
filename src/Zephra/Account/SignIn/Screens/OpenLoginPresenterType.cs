namespace Zephra.Account;

public enum OpenLoginPresenterType
{
    Password = 0,
    Username = 1,
    Login = 2,

    /// <summary>The logins that this machine remembers.</summary>
    History = 3,
}
