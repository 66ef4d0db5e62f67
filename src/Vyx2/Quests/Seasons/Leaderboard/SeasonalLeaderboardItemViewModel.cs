/*
 * Holds the data of one row and passes changes through SetField, so that a bound row can redraw.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class SeasonalLeaderboardItemViewModel : ViewModel
{
    public RankData? RankData { get; set => SetField(ref field, value); }

    /// <summary>
    /// Returns this same object, so that creating and filling it fit in one expression.
    /// </summary>
    public SeasonalLeaderboardItemViewModel WithContext(RankData rankData)
    {
        RankData = rankData;
        return this;
    }
}
