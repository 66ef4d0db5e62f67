using Zephra.Net;
using Zephra.Session;

namespace Vyx2.Flow;

/// <summary>The levels of the game. There are none before the first player has signed in.</summary>
public sealed class ExperienceLevels : DataModelBase
{
    public List<ExperienceLevelData> LevelSchema { get; set; } = [];
}
