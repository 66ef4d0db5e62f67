namespace Zephra.Rewards;

/// <summary>Names the player whose experience has to be loaded.</summary>
public sealed class ExperienceUpdatePayload(string profileId) : IExperiencePayload
{
    public string ProfileId { get; } = profileId;
}
