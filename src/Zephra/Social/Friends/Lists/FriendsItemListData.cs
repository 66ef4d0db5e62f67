using Zephra.UI;

namespace Zephra.Social;

/// <summary>Fills a list, page by page, with the players who have a certain relationship to this one. Nobody is listed twice.</summary>
public class FriendsItemListData
{
    private readonly ItemList list;
    private bool isGettingNextPage;
    private bool isInitialized;

    public FriendsItemListData(ItemListUI itemListUI, RelationshipState state)
    {
        Element = itemListUI;
        State = state;
        list = itemListUI.GetItemList()!;
        list.OnScrollEvent += OnListScroll;
    }

    public ItemListUI Element { get; }

    public RelationshipState State { get; }

    protected FriendsBrowserConfig Config { get; private set; } = null!;

    /// <summary>The number of pages loaded so far.</summary>
    protected int CurrentPage { get; set; }

    protected int ResultsRemaining { get; set; }

    public void Setup(FriendsBrowserConfig config)
    {
        Config = config;
        if (list.ItemRendererType != config.GetFriendRendererType())
            Element.SetItemRendererType(config.GetFriendRendererType());
    }

    /// <summary>Loads the first page if that has not been done yet. After a failure, the next call tries again.</summary>
    public void Initialize()
    {
        if (!isInitialized)
            LoadFirstPage().Detach("A list of friends stays empty");
    }

    public void NextPage() => LoadNextPage().Detach("A list of players ends too early");

    public void SetProfileModels(IEnumerable<Profile> profiles) => list.SetItemModels(profiles, rebuild: true).Detach("A list of players is not shown");

    /// <summary>Adds players who are not in the list yet. They fill empty rows first.</summary>
    public async Task AddProfileModels(IEnumerable<Profile> profiles)
    {
        var pending = profiles.Distinct().Where(profile => list.GetModelIndex(profile) < 0 && !list.ReplaceModel(null!, profile)).ToList();
        if (pending.Count > 0)
            await list.AddItemModels(pending, append: true);
    }

    public async Task RemoveProfileModels(IEnumerable<Profile> profiles)
    {
        if (list.GetModels().RemoveAll(model => profiles.Contains(model)) > 0)
            await list.RebuildLayout();
    }

    /// <summary>Adds the player to the list or removes him, depending on his current relationship.</summary>
    public Task Place(Profile profile) => Belongs(profile) ? AddProfileModels([profile]) : RemoveProfileModels([profile]);

    public void OnDestroyed() => list.OnScrollEvent -= OnListScroll;

    /// <summary>
    /// Gives all pages up to the next one. When a player leaves the list the others move up, so loading only the next page could skip somebody.
    /// </summary>
    protected virtual async Task<IReadOnlyList<Profile>> GetNextPageProfiles()
    {
        var relationships = Managers.RelationshipManager;
        var profiles = await relationships.GetKnownProfilesWithState(State, Config.PageSize * (CurrentPage + 1), 0, CancellationToken.None);
        CurrentPage++;
        ResultsRemaining = Math.Max(0, relationships.GetProfileCount(State) - Config.PageSize * CurrentPage);
        return Array.FindAll(profiles, Belongs);
    }

    private bool Belongs(Profile profile) => Managers.RelationshipManager.GetRelationshipState(profile.Id) == State;

    private async Task LoadFirstPage()
    {
        (isInitialized, CurrentPage) = (true, 0);
        try
        {
            var page = await GetNextPageProfiles();
            var all = page.Union(list.GetModels().OfType<Profile>());
            if (page.Count > 0 && Element.IsAlive())
                SetProfileModels(State == RelationshipState.Approved ? all.OrderByDescending(friend => friend.IsOnline) : all);
        }
        catch
        {
            isInitialized = false;
            throw;
        }
    }

    private async Task LoadNextPage()
    {
        isGettingNextPage = true;
        try
        {
            var page = await GetNextPageProfiles();
            if (Element.IsAlive())
                await AddProfileModels(page);
        }
        catch (ServiceException)
        {
            // The request itself has reported the failure. The next scrolling tries again.
        }
        finally
        {
            isGettingNextPage = false;
        }
    }

    private void OnListScroll(ItemList scrolled, float restrictedDeltaMovement, float intentDeltaMovement)
    {
        if (!isGettingNextPage && ResultsRemaining > 0 && scrolled.ModelsToDisplayLeftEndOfList() < Config.ModelsLeftBeforeNextPage)
            NextPage();
    }
}
