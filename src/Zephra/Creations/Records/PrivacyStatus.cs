namespace Zephra.Creations;

/// <summary>Who sees a creation.</summary>
public enum PrivacyStatus
{
    Private = 0,
    Friends = 1,
    Public = 2,
}
