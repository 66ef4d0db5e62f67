/*
 * Shows one tab of gifts at a time and loads it page by page. Tab clicks, Reload and scrolling
 * lead to PopulateGiftList, which chooses between a fresh start and a continuation and hands over
 * to LoadPages. The cursor, the end flag and the loading flags belong to the current load; a fresh
 * start cancels the token of the older load, which must then leave these fields alone.
 * UpdateEmptyGiftCenterUI turns the flags and the row count into a spinner or a message.
 */
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;
using static Zephra.Social.GiftsService;

namespace Vyx2.Social;

/// <summary>Lists the player's gifts in three tabs: unopened, opened and sent.</summary>
public sealed class GiftCenterUI : UILoadable
{
    /// <summary>
    /// Serves as the size of a request and as the scroll threshold: with 11 rows left, the next
    /// page is requested, with 12 not yet.
    /// </summary>
    private const int PageSize = 12;

    private readonly Dictionary<GiftType, ToggleUI> tabs = [];
    private CancellationTokenSource tokenSource = new();
    private ItemList itemList = null!;
    private GiftType activeTabType;
    private GiftLimit? limit;
    private string? cursor;
    private bool isEndOfGiftsPageReached;
    private bool loadingPage;
    private bool hasFailed;

    public enum GiftType
    {
        New = 0,
        Received = 1,
        Sent = 2,
    }

    /// <summary>Loads the selected tab again from the start.</summary>
    public void Reload() => PopulateGiftList(activeTabType, append: false);

    /// <summary>Loads the next gifts of a tab. If <paramref name="append"/> is false, the list starts from the beginning.</summary>
    public void PopulateGiftList(GiftType giftType, bool append)
    {
        // A request that comes while a page is loading starts afresh even with append, so that two
        // loads do not advance the same cursor.
        if (!append || loadingPage)
        {
            tokenSource.Cancel();
            tokenSource.Dispose();
            tokenSource = new CancellationTokenSource();
            cursor = null;
            isEndOfGiftsPageReached = false;
            itemList.Clear();
        }

        activeTabType = giftType;
        foreach (var (type, tab) in tabs)
            tab.Toggle.SetSilently(type == giftType);
        LoadPages(giftType, tokenSource.Token).Detach("GiftCenterUI loading Gift page failed");
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "gift_center";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        itemList = Part<ItemListUI>("gifts").GetItemList()!;
        itemList.SetItemRendererType(typeof(GiftCenterReceivedRenderer));
        itemList.OnScrollEvent += OnListScroll;
        this.OnClick("close", Close);
        foreach (var type in Enum.GetValues<GiftType>())
        {
            tabs[type] = Part<ToggleUI>(type.ToString());
            tabs[type].Toggle.Changed.Add(_ => SetupGiftTabs(type));
        }

        PopulateGiftList(GiftType.New, append: false);
        GetProfileGiftLimit().Detach("It is not known how many gifts the player may send");
    }

    protected override void OnDisposed()
    {
        tokenSource.Cancel();
        // The list is still null if disposal comes before SetupComponents.
        itemList?.OnScrollEvent -= OnListScroll;
        base.OnDisposed();
    }

    /// <summary>
    /// The filter can leave a page with few rows or none, which is one reason why LoadPages may go
    /// on to the next page.
    /// </summary>
    private static bool IsListed(GiftType tab, Gift gift) => tab switch
    {
        GiftType.Received => gift.State == GiftState.Opened,
        GiftType.Sent => gift.State is not (GiftState.Reverted or GiftState.Invalid),
        _ => true,
    };

    /// <summary>Handles a click on a tab. A click on the selected tab has no effect, unless loading has failed; then it tries again.</summary>
    private void SetupGiftTabs(GiftType tab)
    {
        // The click has already changed the toggle, so the selected tab is switched back on.
        if (tab == activeTabType && !hasFailed)
            tabs[tab].Toggle.SetSilently(true);
        else
            PopulateGiftList(tab, append: false);
    }

    private void OnListScroll(ItemList list, float moved, float intended)
    {
        if (!loadingPage && !isEndOfGiftsPageReached && itemList.ModelsToDisplayLeftEndOfList() < PageSize)
            PopulateGiftList(activeTabType, append: true);
    }

    /// <summary>Loads pages until the list can be scrolled, because further pages are requested only by scrolling.</summary>
    private async Task LoadPages(GiftType tab, CancellationToken token)
    {
        (loadingPage, hasFailed) = (true, true);
        // hasFailed starts as true and is cleared only after the loop, so a null page or an
        // exception leaves it set. The error text chosen meanwhile stays hidden, because
        // loadingPage is true.
        UpdateEmptyGiftCenterUI();
        try
        {
            do
            {
                var page = await GetGifts(tab, token);
                if (page is null)
                    return;

                await itemList.AddItemModels(page.GiftPages.Where(gift => IsListed(tab, gift)), append: true);
                // A tab change during the wait ends this load here, before its old cursor can
                // overwrite the one that was reset.
                token.ThrowIfCancellationRequested();
                (cursor, isEndOfGiftsPageReached) = (page.Cursor, page.Cursor is null);
            }
            while (!isEndOfGiftsPageReached && !itemList.CanBeDragged());

            hasFailed = false;
        }
        finally
        {
            // A cancelled load leaves loadingPage alone, because a newer load may have set it for
            // itself.
            if (!token.IsCancellationRequested)
            {
                loadingPage = false;
                UpdateEmptyGiftCenterUI();
            }
        }
    }

    private Task<GiftPage?> GetGifts(GiftType tab, CancellationToken token) => tab == GiftType.New
        ? Services.GiftsService.CheckGifts(PageSize, cursor, token)
        : Services.GiftsService.GiftHistory(tab == GiftType.Sent ? GiftDirection.Giving : GiftDirection.Receiving, PageSize, cursor, token);

    private async Task GetProfileGiftLimit()
    {
        try
        {
            var token = Lifetime;
            limit = await Services.GiftsService.GetGiftLimit(token);
            // The message for an empty Sent tab may already be on screen, so it is chosen again
            // with the limit.
            UpdateEmptyGiftCenterUI();
        }
        catch (ServiceException)
        {
            // Without the limit, the message for an empty list of sent gifts does not mention the required level.
        }
    }

    private void UpdateEmptyGiftCenterUI()
    {
        // Spinner and message appear only for an empty list. If the request for page two fails,
        // the rows of page one stay and the cursor still points to page two, so scrolling asks for
        // it again.
        var isEmpty = itemList.ModelsCount == 0;
        Part("spinner").Visible = isEmpty && loadingPage;
        Part("empty").Visible = isEmpty && !loadingPage;
        var key = activeTabType switch
        {
            _ when hasFailed => "ZEP_GENERIC_ERROR",
            GiftType.New => "VYX2_GIFTS_UNOPENEDEMPTY",
            GiftType.Received => "VYX2_NOTHINGHEREYET",
            _ => limit?.CurrentLimit == 0 ? "VYX2_GIFTS_LEVELLOCK" : "VYX2_GIFTS_SENTEMPTY",
        };
        Part<TextUI>("empty-text").SetLocalizeKey(key, [limit?.NextLevel]);
    }
}
