using Zephra.UI;

namespace Zephra.Social;

/// <summary>Fills one list, page by page, with those who stand to the player in one way. Nobody stands in it twice.</summary>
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

    /// <summary>How many pages have come.</summary>
    protected int CurrentPage { get; set; }

    protected int ResultsRemaining { get; set; }

    public void Setup(FriendsBrowserConfig config)
    {
        Config = config;
        if (list.ItemRendererType != config.GetFriendRendererType())
            Element.SetItemRendererType(config.GetFriendRendererType());
    }

    /// <summary>Loads the first page once; after a failure the next call tries again.</summary>
    public void Initialize()
    {
        if (!isInitialized)
            LoadFirstPage().Detach("A list of friends stays empty");
    }

    public void NextPage() => LoadNextPage().Detach("A list of players ends too early");

    public void SetProfileModels(IEnumerable<Profile> profiles) => list.SetItemModels(profiles, rebuild: true).Detach("A list of players is not shown");

    /// <summary>They take empty places first.</summary>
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

    /// <summary>Adds the player or takes him out, by how he stands now.</summary>
    public Task Place(Profile profile) => Belongs(profile) ? AddProfileModels([profile]) : RemoveProfileModels([profile]);

    public void OnDestroyed() => list.OnScrollEvent -= OnListScroll;

    /// <summary>Gives the earlier pages too: whoever has left them has moved the others up, and nobody is to be skipped.</summary>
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
            // The request has reported it, and the next scroll asks again.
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
