namespace Zephra.Creations;

/// <summary>Who may see a creation.</summary>
public enum PrivacyStatus
{
    Private = 0,
    Friends = 1,
    Public = 2,
}
