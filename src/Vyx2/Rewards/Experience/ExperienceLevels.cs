using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>The levels of the game. There are none before the first player has signed in.</summary>
public sealed class ExperienceLevels : DataModelBase
{
    public List<ExperienceLevelData> LevelSchema { get; set; } = [];
}
