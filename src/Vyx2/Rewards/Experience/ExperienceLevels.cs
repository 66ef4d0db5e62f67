using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>All levels of the game. The list is empty until a player has signed in.</summary>
public sealed class ExperienceLevels : DataModelBase
{
    public List<ExperienceLevelData> LevelSchema { get; set; } = [];

    /// <summary>Whether there is a level that the player has not reached.</summary>
    public bool HasNext => LevelSchema.Count == 0 || !(DataModels.Get<Experience>().ExperienceData?.Level >= LevelSchema.Count);
}
