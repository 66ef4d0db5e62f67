namespace Zephra.Rewards;

/// <summary>The player whose points are to be asked for.</summary>
public sealed class ExperienceUpdatePayload(string profileId) : IExperiencePayload
{
    public string ProfileId { get; } = profileId;
}
