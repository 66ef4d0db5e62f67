/*
 * Shows the leaderboard rows in a scrolling grid with pooled renderers, next to a countdown to the
 * end of the season. The grid callbacks are set once on creation; the view model's list and the
 * player's own rank then arrive through bindings. Each change of the list, the own rank or the
 * scroll position leads to the same placement step, which decides whether a sticky copy of the own
 * row is visible. Scrolling also requests further pages from the view model.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>The season's leaderboard. If the player's own row is scrolled out of view, a copy of it stays at the top or bottom edge.</summary>
public sealed class SeasonalLeaderboardView : ViewModelView<SeasonalLeaderboardViewModel>
{
    private const int INDEX_AT_VIEW_TOP = 0;

    /// <summary>Number of rows that are visible at the same time.</summary>
    private const int INDEX_AT_VIEW_BOTTOM = 7;

    private ItemRendererPool? rendererPool;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private ServerTimeCountDown Countdown { get; set; } = null!;

    [Authored]
    private SceneObject CountdownContainer { get; set; } = null!;

    [Authored]
    private SceneObject RowTemplate { get; set; } = null!;

    [Authored]
    private ItemRendererGridView Grid { get; set; } = null!;

    [Authored]
    private SeasonalLeaderboardItemView TopStickyRow { get; set; } = null!;

    [Authored]
    private SeasonalLeaderboardItemView BottomStickyRow { get; set; } = null!;

    [Authored]
    private Color NormalRankColor { get; set; }

    [Authored]
    private Color MyRankColor { get; set; }

    [Authored]
    private Color FriendRankColor { get; set; }

    protected override void OnCreated()
    {
        rendererPool = new ItemRendererPool(new TemplateRendererFactory(RowTemplate, Grid.Container), Grid.Container);
        SetColors(TopStickyRow);
        SetColors(BottomStickyRow);
        Grid.FirstRendererIndexChanged += OnScrolled;
        Grid.UnmakeRenderer = rendererPool.ReturnInstance;
        Grid.MakeRenderer = rendererPool.GetInstance;
        Grid.BindRenderer = (renderer, index) =>
        {
            var row = (SeasonalLeaderboardItemView)renderer;
            SetColors(row);
            row.SetModel((SeasonalLeaderboardItemViewModel)Grid.ModelsSource[index]!);
        };
        CloseButton.Clicked.Add(Close);
    }

    protected override void OnViewModelSet()
    {
        if (RunningSeason.End is { } end)
        {
            // Subscribed before the countdown starts, so that an end raised during initialization
            // would still hide it.
            Countdown.OnTimerEnd += HideCountdown;
            Countdown.Initialize(end);
        }
        else
        {
            HideCountdown();
        }

        var model = ViewModel!;
        // The view model appends to one list and raises the change itself after each page. The own
        // row may have been inserted with that page, so the sticky rows are placed again.
        Bind(nameof(model.HighscoreList)).To(() =>
        {
            Grid.ModelsSource = model.HighscoreList;
            PlaceOwnRow(Grid.FirstRendererIndex);
        });
        Bind(nameof(model.MyRankData)).To(ShowOwnRank);
    }

    protected override void Release()
    {
        Countdown.OrNull()?.OnTimerEnd -= HideCountdown;
        base.Release();
        rendererPool?.Dispose();
    }

    private void HideCountdown() => CountdownContainer.SetActive(false);

    private void SetColors(SeasonalLeaderboardItemView row) => row.SetColors(NormalRankColor, MyRankColor, FriendRankColor);

    private void ShowOwnRank()
    {
        // Null until the view model has loaded the currency's name and read the wallet.
        if (ViewModel!.MyRankData is not { } mine)
            return;

        var row = new SeasonalLeaderboardItemViewModel().WithContext(mine);
        foreach (var sticky in (SeasonalLeaderboardItemView[])[TopStickyRow, BottomStickyRow])
        {
            sticky.SetModel(row);
            sticky.SetRankData(mine, enableInactive: false);
        }

        PlaceOwnRow(Grid.FirstRendererIndex);
    }

    /// <summary>
    /// With first = 10, the top copy shows for an own index up to 10, the bottom copy from 17 on,
    /// and neither for 11 to 16. Until the own row is inserted, its index is 10000, which keeps the
    /// bottom copy visible.
    /// </summary>
    private void PlaceOwnRow(int first)
    {
        BottomStickyRow.SceneObject.SetActive(ViewModel!.MyRankIndex >= first + INDEX_AT_VIEW_BOTTOM);
        TopStickyRow.SceneObject.SetActive(first + INDEX_AT_VIEW_TOP >= ViewModel.MyRankIndex);
    }

    private void OnScrolled(int first)
    {
        // The grid's event is connected on creation, before a view model has to be there.
        if (ViewModel is not { } model)
            return;

        PlaceOwnRow(first);
        // Asks for more half a page before the loaded entries end: at index 25 after one page of
        // 50, at 75 after two. Repeated calls while a page is loading are ignored by the view
        // model.
        if (first >= model.LoadedPages * SeasonalLeaderboardViewModel.PAGE_SIZE - SeasonalLeaderboardViewModel.PAGE_SIZE / 2)
            model.GetNextPage();
    }
}
