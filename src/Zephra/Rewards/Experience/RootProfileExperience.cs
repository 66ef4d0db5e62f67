namespace Zephra.Rewards;

/// <summary>Gives the list of an answer a name, without which it cannot be read.</summary>
public sealed class RootProfileExperience
{
    public List<ProfileExperienceData> Value { get; set; } = [];
}
