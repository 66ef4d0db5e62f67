namespace Zephra.Account;

/// <summary>The privacy law that holds for the children of a country.</summary>
public sealed record PermissionsScheme(string Country, PermissionSchemeType SchemeType, int UnderageThreshold);
