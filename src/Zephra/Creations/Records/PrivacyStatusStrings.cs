/*
 * Matches the names of the PrivacyStatus enum, which UgcInfo keeps as text.
 */
namespace Zephra.Creations;

public static class PrivacyStatusStrings
{
    public const string Private = "Private";
    public const string Friends = "Friends";
    public const string Public = "Public";
}
