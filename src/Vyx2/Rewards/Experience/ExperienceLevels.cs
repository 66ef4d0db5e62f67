using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>All levels of the game. The list is empty until a player has signed in.</summary>
public sealed class ExperienceLevels : DataModelBase
{
    public List<ExperienceLevelData> LevelSchema { get; set; } = [];
}
