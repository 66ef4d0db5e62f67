/*
 * Kinds of scheme that a PermissionsScheme can have; the explicit numbers keep their values if
 * members are reordered.
 */
namespace Zephra.Account;

public enum PermissionSchemeType
{
    GDPR = 0,
    COPPA = 1,
    Unrestricted = 2,
    General = 3,
}
