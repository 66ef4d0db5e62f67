namespace Zephra.Profiles;

/// <summary>Until when a profile is a VIP member.</summary>
public sealed class Membership
{
    public string? ProfileId { get; set; }

    public DateTimeOffset LastTierExpiry { get; set; }
}
