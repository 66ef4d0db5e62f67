namespace Zephra.Account;

public enum PermissionSchemeType
{
    GDPR = 0,
    COPPA = 1,
    Unrestricted = 2,
    General = 3,
}

/// <summary>The privacy law that holds for the children of a country.</summary>
public sealed record PermissionsScheme(string Country, PermissionSchemeType SchemeType, int UnderageThreshold);
