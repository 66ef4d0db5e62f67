namespace Zephra.Rewards;

/// <summary>The player's total points after he has earned some.</summary>
public sealed class ExperienceEarnedPayload(long currentXp) : IExperiencePayload
{
    public long CurrentXP { get; } = currentXp;
}
