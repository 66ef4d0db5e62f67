namespace Zephra.Account;

/// <summary>The privacy law that protects children in a country, and the age up to which it does.</summary>
public sealed record PermissionsScheme(string Country, PermissionSchemeType SchemeType, int UnderageThreshold);
