using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The rows of one list of top players that have loaded so far, and the player's own position in the list.</summary>
public sealed class Ranking(TimeScope scope, HighScoreListItemModel ownRow, IReadOnlyList<ExperienceLevelData> levels)
{
    public const int MaxItems = 500;
    public const int PageSize = 20;

    private readonly List<HighScoreListItemModel> rows = [];
    private int? rankInList;

    public TimeScope Scope { get; } = scope;

    public IReadOnlyList<HighScoreListItemModel> Rows => rows;

    /// <summary>The number of the next page to load, beginning with 1.</summary>
    public int NextPage { get; private set; } = 1;

    public bool IsComplete { get; private set; }

    public int RankFromServer { get; set; }

    /// <summary>The index of the player's own row; null if it has not loaded.</summary>
    public int? OwnIndex { get; private set; }

    /// <summary>The player's own row. It is taken from the list if it has loaded there.</summary>
    public HighScoreListItemModel OwnRow => OwnIndex is { } index ? rows[index] : ownRow;

    public string OwnRankText => HighScoreListItemModel.RankText(rankInList ?? RankFromServer);

    /// <summary>Adds a page and returns its new rows. If the complete list lacks the player, his row is added at the end.</summary>
    public List<HighScoreListItemModel> AddPage(IReadOnlyList<HighScoreGraphData> page)
    {
        var first = rows.Count;
        IsComplete = page.Count < PageSize || NextPage * PageSize >= MaxItems;
        NextPage++;
        foreach (var entry in page)
        {
            // A player who is overtaken between two requests appears on both pages.
            if (HighScoreListItemModel.Of(entry, entry.EntityId == ownRow.Profile.Id, levels) is { } row && !rows.Exists(listed => listed.Profile.Id == entry.EntityId))
                Add(row, entry.Rank);
        }

        if (IsComplete && OwnIndex is null)
            Add(ownRow, rank: 0);
        return rows[first..];
    }

    private void Add(HighScoreListItemModel row, int rank)
    {
        if (row.IsMyAvatar)
            (OwnIndex, rankInList) = (rows.Count, rank);
        rows.Add(row);
    }
}
