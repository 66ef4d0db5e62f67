/*
 * Shows the weekly and the all-time list of top players, one at a time, and loads further pages as
 * the user scrolls. Each list is a Ranking that keeps its rows, so switching back needs no new
 * request for them. Toggles and scrolling both lead to UpdateList, which lets a single CatchUp run
 * at a time; that one brings the item list in line with the wanted ranking and fetches pages
 * through GetNextPage. UpdateSigns runs after each change of rows or scroll position and decides
 * whether the player's own row is repeated above or below the list. Closing the popup cancels the
 * token that the requests share.
 */
using Vyx2.Account;
using Vyx2.Rewards;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Lists the players with the most fame, this week or ever. The player's own row stays visible at the edge when scrolled away.</summary>
public sealed class TopGlintmarksPopup : UILoadable
{
    private const float ItemRendererHeight = 90f;
    private const int FewRowsLeft = 10;
    private const string NoAnswer = "Server failure or some other thing went wrong getting highscores";

    private const string Rows = "5759982d-d641-41c4-b9af-847ae6949fb6";
    private const string RankingContainer = "5f94778b-058d-421d-8a5d-700d95485978";
    private const string OwnRowAbove = "9c264593-2b5b-4623-ad41-9d715714111b";
    private const string OwnRowBelow = "ff19fe30-0baf-4cff-a91d-eb4523ada1c1";
    private const string Weekly = "6b9b5ba1-fbd8-47df-ba14-6d0c40fa06ab";
    private const string AllTime = "d2098b90-7a84-4225-8be7-d3f7f1509c2d";

    private readonly CancellationTokenSource cancellationTokenSource = new();
    private ItemList itemList = null!;
    private RectTransform visibleArea = null!;
    private UIBase spinner = null!;
    private HighScoreListItemRenderer topSign = null!;
    private HighScoreListItemRenderer bottomSign = null!;
    /// <summary>
    /// The row that both signs were last given; UpdateSigns compares against it to avoid setting
    /// the same model at every scroll step.
    /// </summary>
    private HighScoreListItemModel? signRow;
    private Ranking weekly = null!;
    private Ranking allTime = null!;
    /// <summary>
    /// The ranking chosen last. It differs from shown, which the item list holds, until CatchUp has
    /// switched over.
    /// </summary>
    private Ranking wanted = null!;
    private Ranking? shown;
    private bool isBusy;

    public static void Open()
    {
        Managers.UIManager.CloseAll<TopGlintmarksPopup>(keepPersistent: false);
        Managers.UIManager.Open<TopGlintmarksPopup>(nameof(UIConfig.FixedLayers.Back));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "top_glintmarks_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.CloseAtLogout();
        this.OnClick("close", Close);
        ShowCountry(CurrentCountryModel.OrDefault);
        var levels = DataModels.Get<ExperienceLevels>().LevelSchema;
        // The weekly score starts at 0 until GetUserRanksFromServer brings it, whereas the
        // all-time row can show the player's known experience at once.
        weekly = new Ranking(TimeScope.WEEKLY, OwnRow(score: 0), levels);
        allTime = new Ranking(TimeScope.ALL_TIME, OwnRow(), levels);

        itemList = Part<ItemListUI>(Rows).GetItemList()!;
        itemList.SetItemRendererType(typeof(HighScoreListItemRendererFactory));
        itemList.OnScrollEvent += OnListScroll;
        visibleArea = Part(RankingContainer).RectTransform;
        spinner = Part("spinner");
        (topSign, bottomSign) = (OpenSign(OwnRowAbove), OpenSign(OwnRowBelow));

        var (weeklyToggle, allTimeToggle) =
            (Part<ToggleUI>(Weekly), Part<ToggleUI>(AllTime));
        SetupToggle(weeklyToggle, allTimeToggle, weekly);
        SetupToggle(allTimeToggle, weeklyToggle, allTime);
        // This is not awaited, so the list loads meanwhile; the rank it brings counts only while
        // the player's own row is not in the list.
        GetUserRanksFromServer(cancellationTokenSource.Token).Detach("The player's rank is not known");
        Choose(weeklyToggle, allTimeToggle, weekly);

        static HighScoreListItemModel OwnRow(long? score = null) => HighScoreListItemModel.OfPlayer(Current.Profile!, DataModels.Get<Experience>().ExperienceData, score);
    }

    protected override void OnDisposed()
    {
        // The list is still null if the popup is disposed before its components were set up.
        itemList?.OnScrollEvent -= OnListScroll;
        cancellationTokenSource.Cancel();
        base.OnDisposed();
    }

    /// <summary>Tells, with a flag, that the list has only players from the player's own country.</summary>
    private void ShowCountry(CountryModel country)
    {
        Part<DynamicImageUI>("own-country-flag").Load(country.Graphics);
        Part<TextUI>("own-country-text").SetLocalizeKey("ZEP_PLAYERS_FROM_YOUR_COUNTRY_{0}", [Managers.LocalizationManager.Translate(country.CountryLocale)]);
    }

    private void SetupToggle(ToggleUI toggle, ToggleUI other, Ranking ranking) => toggle.Toggle.Changed.Add(_ => Choose(toggle, other, ranking));

    /// <summary>Shows the ranking of the clicked toggle. A click on the selected toggle leaves it selected.</summary>
    private void Choose(ToggleUI toggle, ToggleUI other, Ranking ranking)
    {
        toggle.Toggle.SetSilently(true);
        other.Toggle.SetSilently(false);
        wanted = ranking;
        UpdateList();
    }

    private HighScoreListItemRenderer OpenSign(string placeholderId)
    {
        var place = Part(placeholderId);
        place.Visible = false;
        var sign = Managers.UIManager.Open<HighScoreListItemRenderer>(nameof(UIConfig.FixedLayers.Back), showAtStart: false);
        sign.Failed += failed => Report.Error("The sign with the player's rank did not load: " + failed.Id);
        sign.Loaded += _ =>
        {
            // The sign loads on its own and may finish after the popup is gone; then it has no
            // place to go and must be closed here.
            if (!place.IsAlive())
            {
                sign.Close();
                return;
            }

            sign.Transform.SetParent(place.Transform.Parent, keepWorldPlacement: false);
            UIUtility.DuplicateAnchorData(sign.RectTransform, place.RectTransform);
            // UpdateSigns does nothing until both signs have loaded, so each of them calls it and
            // the later one succeeds.
            UpdateSigns();
        };
        return sign;
    }

    private async Task GetUserRanksFromServer(CancellationToken token)
    {
        var ranks = await Services.HighScoresService.GetUserRanks(token);
        if (ranks is null)
        {
            Report.Error(NoAnswer);
            return;
        }

        weekly.RankFromServer = ranks.Weekly.Rank;
        allTime.RankFromServer = ranks.AllTime.Rank;
        weekly.OwnRow.Score = ranks.Weekly.Score;
        UpdateSigns();
    }

    private void OnListScroll(ItemList list, float moved, float intended)
    {
        UpdateSigns();
        if (shown is { IsComplete: false, Rows.Count: > 0 } && itemList.ModelsToDisplayLeftEndOfList() < FewRowsLeft)
            UpdateList(wantsMore: true);
    }

    private void UpdateList(bool wantsMore = false)
    {
        // A call during a running update is dropped. A new choice is not lost, since CatchUp
        // compares wanted with shown before it ends; a wish for more rows is repeated by the next
        // scroll.
        if (!isBusy)
            CatchUp(wantsMore, cancellationTokenSource.Token).Detach("The best players did not load");
    }

    /// <summary>Updates the list, one step at a time. If the player chooses another ranking meanwhile, it is shown afterwards.</summary>
    private async Task CatchUp(bool wantsMore, CancellationToken token)
    {
        isBusy = true;
        try
        {
            do
            {
                var ranking = wanted;
                // A wish for more rows belonged to the previous ranking, so it is cleared on a
                // switch. Otherwise the new ranking would load a page nobody scrolled to.
                if (shown != ranking)
                {
                    (shown, wantsMore) = (ranking, false);
                    await itemList.SetItemModels(ranking.Rows, rebuild: true);
                    token.ThrowIfCancellationRequested();
                    UpdateSigns();
                }

                // An empty ranking needs its first page without any scrolling. If that fails, the
                // loop still ends, because shown equals wanted; choosing a toggle again makes
                // another attempt.
                if (!ranking.IsComplete && (wantsMore || ranking.Rows.Count == 0))
                    await GetNextPage(ranking, token);
            }
            while (shown != wanted);
        }
        finally
        {
            // This must happen after a failure too, or UpdateList would ignore all later calls.
            isBusy = false;
        }
    }

    private async Task GetNextPage(Ranking ranking, CancellationToken token)
    {
        spinner.Visible = ranking.Rows.Count == 0;
        HighScoresGraphData? page = null;
        try
        {
            page = await Services.HighScoresService.GetHighScores(ranking.Scope, Ranking.PageSize, ranking.NextPage, "fame", token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // The page stays null after an exception, so it is handled below like a missing
            // answer. NextPage advances only in AddPage, so the same page is requested next time.
            Report.Exception(e, "The best players did not load");
        }

        spinner.Visible = false;
        if (page is null)
        {
            Report.Error(NoAnswer);
            if (ranking.Rows.Count == 0)
                ProfileMessages.ShowError();
            return;
        }

        // Only the rows new to the ranking are appended. The item list still holds this ranking
        // even if the user has chosen the other one meanwhile, because shown changes only in
        // CatchUp, which is waiting here.
        await itemList.AddItemModels(ranking.AddPage(page.HighScoresList), append: true);
        token.ThrowIfCancellationRequested();
        UpdateSigns();
    }

    private void UpdateSigns()
    {
        if (shown is null || !topSign.IsLoaded() || !bottomSign.IsLoaded())
            return;

        // The rank is compared as well, since it can change while the row object stays the same,
        // for example when the server's answer arrives.
        if (signRow != shown.OwnRow || signRow.Rank != shown.OwnRankText)
        {
            signRow = shown.OwnRow;
            signRow.Rank = shown.OwnRankText;
            topSign.SetModel(signRow);
            bottomSign.SetModel(signRow);
        }

        var scrolled = itemList.GetGlobalPosition();
        // The distance from the list's start to the own row's top: with paddings of 0 and 10,
        // index 7 gives (10 + 90) * 7 = 700. It is null while the row has not loaded, which makes
        // the comparison for the upper sign false.
        var ownTop = itemList.ExternalPadding.Y + (itemList.InternalPadding.Y + ItemRendererHeight) * shown.OwnIndex;
        Part(OwnRowAbove).Visible = topSign.Visible = scrolled > ownTop;
        // The lower sign shows until the whole row fits above the bottom edge: with a top of 700
        // and a visible height of 600, that is while scrolled is below 190. It also shows when the
        // row has not loaded, but not over an empty list.
        Part(OwnRowBelow).Visible = bottomSign.Visible = shown.Rows.Count > 0 && (ownTop is null || scrolled < ownTop - visibleArea.Height + ItemRendererHeight);
    }
}
