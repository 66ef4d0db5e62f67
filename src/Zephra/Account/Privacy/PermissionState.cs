namespace Zephra.Account;

/// <summary>Who may use a feature. Caution: the default value allows it.</summary>
public enum PermissionState
{
    Yes = 0,
    No = 1,
    NoOne = 2,
    Everyone = 3,
    OnlyFriends = 4,
}
