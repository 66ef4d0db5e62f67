/*
 * Wraps one player's experience, which may be null; ExperienceController checks for that.
 */
namespace Zephra.Rewards;

public sealed class ProfileExperienceData
{
    public ExperienceData? Experience { get; set; }
}
