namespace Zephra.Account;

/// <summary>The way in which a player signs in. Do not change the numbers: they are used in stored records.</summary>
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
