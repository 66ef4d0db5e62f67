using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The rows of one list of top players as far as they have come, and where the player himself stands in them.</summary>
public sealed class Ranking(TimeScope scope, HighScoreListItemModel ownRow, IReadOnlyList<ExperienceLevelData> levels)
{
    public const int MaxItems = 500;
    public const int PageSize = 20;

    private readonly List<HighScoreListItemModel> rows = [];
    private int? rankInList;

    public TimeScope Scope { get; } = scope;

    public IReadOnlyList<HighScoreListItemModel> Rows => rows;

    /// <summary>Pages count from 1.</summary>
    public int NextPage { get; private set; } = 1;

    public bool IsComplete { get; private set; }

    public int RankFromServer { get; set; }

    /// <summary>Null while the player's own row is not among the rows.</summary>
    public int? OwnIndex { get; private set; }

    /// <summary>As the list has it, if it has come that far.</summary>
    public HighScoreListItemModel OwnRow => OwnIndex is { } index ? rows[index] : ownRow;

    public string OwnRankText => HighScoreListItemModel.RankText(rankInList ?? RankFromServer);

    /// <summary>Gives the rows that it has added. A list that ends without the player gets his row, without a rank, as its last.</summary>
    public List<HighScoreListItemModel> AddPage(IReadOnlyList<HighScoreGraphData> page)
    {
        var first = rows.Count;
        IsComplete = page.Count < PageSize || NextPage * PageSize >= MaxItems;
        NextPage++;
        foreach (var entry in page)
        {
            // Whoever is overtaken between two requests stands on both pages.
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
