using System.Globalization;
using Vyx2.Account;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Loads the season's leaderboard page by page. The player's own row is inserted here, with the present balance of his wallet.</summary>
public sealed class SeasonalLeaderboardViewModel : ViewModel
{
    public const int PAGE_SIZE = 50;

    private readonly CancellationTokenSource work = new();
    private readonly Profile me = Current.Profile!;
    private string currencyName = "";
    private int currentPageIndex;
    private bool isRunning;
    private bool isOwnRankInserted;
    private bool isOwnRankRemoved;

    /// <summary>How far the player's own row changes the ranks below it: 1, or 0 if he shares his rank with the next player.</summary>
    private int insertionOffset = 1;

    public SeasonalLeaderboardViewModel()
    {
        FetchMyCookies(work.Token).Detach("The best players of the season are not known");
    }

    public List<SeasonalLeaderboardItemViewModel> HighscoreList { get; } = [];

    public RankData? MyRankData { get; private set => SetField(ref field, value); }

    /// <summary>Index of the player's own row in the list. Larger than any other index until the row is inserted.</summary>
    public int MyRankIndex { get; private set; } = 10000;

    public int LoadedPages { get; private set => SetField(ref field, value); }

    public void GetNextPage()
    {
        if (!isRunning)
            LoadPage(work.Token).Detach("The best players of the season are not known");
    }

    public override void Dispose()
    {
        work.Cancel();
        work.Dispose();
        base.Dispose();
    }

    private async Task FetchMyCookies(CancellationToken token)
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<SeasonalCurrencyEventConfig>(SeasonalCurrencyEventConfig.Address);
        currencyName = (await loader.WaitAsync(token))?.CurrencyName ?? "";
        MyRankData = new RankData(me, DataModels.Get<Wallet>().GetAmount(currencyName), isMyAvatar: true);
        GetNextPage();
    }

    private async Task LoadPage(CancellationToken token)
    {
        isRunning = true;
        currentPageIndex++;
        HighScoresGraphData? page = null;
        try
        {
            page = await Services.HighScoresService.GetHighScores(TimeScope.ALL_TIME, PAGE_SIZE, currentPageIndex, currencyName, token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The best players of the season did not load");
        }

        isRunning = false;
        if (page is null)
        {
            Report.Error("The service gave no best players of the season");
            currentPageIndex--;
            if (LoadedPages == 0)
                EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            return;
        }

        Add(page.HighScoresList);
        OnPropertyChanged(nameof(HighscoreList));
        LoadedPages++;
    }

    private void Add(List<HighScoreGraphData> entries)
    {
        foreach (var (position, entry) in entries.Index())
        {
            if (entry.EntityId == me.Id)
                LeaveOut(entry);
            else if (Managers.ProfileManager.ConvertAndAddProfile(entry.Profile) is { } profile)
                Add(position, entry, profile);
        }

        // Nobody is behind him.
        if (isOwnRankRemoved && !isOwnRankInserted && entries.Count < PAGE_SIZE)
        {
            (isOwnRankInserted, MyRankIndex) = (true, HighscoreList.Count);
            HighscoreList.Add(new SeasonalLeaderboardItemViewModel().WithContext(MyRankData!));
        }
    }

    /// <summary>Skips the player's own entry from the server, because the row that is created here has a newer score.</summary>
    private void LeaveOut(HighScoreGraphData own)
    {
        isOwnRankRemoved = true;
        if (!isOwnRankInserted)
            SetOwnRank(own.Rank);
    }

    private void Add(int position, HighScoreGraphData entry, Profile profile)
    {
        _ = int.TryParse(entry.Score, CultureInfo.InvariantCulture, out var score);
        if (!isOwnRankInserted && MyRankData!.Score >= score)
        {
            MyRankIndex = position + LoadedPages * PAGE_SIZE;
            PlaceOwnRow(entry.Rank, score);
        }

        var row = new RankData(profile, score, isMyAvatar: false);
        row.SetRank(entry.Rank - (isOwnRankRemoved ? insertionOffset : 0) + (isOwnRankInserted ? insertionOffset : 0));
        HighscoreList.Add(new SeasonalLeaderboardItemViewModel().WithContext(row));
    }

    /// <summary>
    /// Inserts the player's own row before an entry. If the server's list has already contained him, his skipped entry is subtracted from the ranks.
    /// </summary>
    private void PlaceOwnRow(int nextRank, int nextScore)
    {
        isOwnRankInserted = true;
        if (nextScore == MyRankData!.Score)
            insertionOffset = 0;
        SetOwnRank(isOwnRankRemoved ? nextRank - insertionOffset : nextRank);
        HighscoreList.Add(new SeasonalLeaderboardItemViewModel().WithContext(MyRankData));
    }

    private void SetOwnRank(int rank)
    {
        MyRankData!.SetRank(rank);
        OnPropertyChanged(nameof(MyRankData));
    }
}
