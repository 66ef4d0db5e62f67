namespace Zephra.Account;

/// <summary>Beware of the default value: it allows.</summary>
public enum PermissionState
{
    Yes = 0,
    No = 1,
    NoOne = 2,
    Everyone = 3,
    OnlyFriends = 4,
}
