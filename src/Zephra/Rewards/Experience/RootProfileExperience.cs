namespace Zephra.Rewards;

/// <summary>Wraps the list in an answer, because the JSON reader needs an object around it.</summary>
public sealed class RootProfileExperience
{
    public List<ProfileExperienceData> Value { get; set; } = [];
}
