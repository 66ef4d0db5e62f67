namespace Zephra.Account;

/// <summary>How a player signs in. The numbers stand in stored records.</summary>
public enum LoginMethod
{
    UsernameAndPassword = 0,
    Phone = 1,
    Email = 2,
    Apple = 3,
    Google = 4,
    FingerPrint = 5,
    Other = 6,
}
