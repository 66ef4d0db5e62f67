namespace Zephra.Account;

public enum OpenLoginPresenterType
{
    Password = 0,
    Username = 1,
    Login = 2,

    /// <summary>The list of logins that this machine remembers.</summary>
    History = 3,
}
