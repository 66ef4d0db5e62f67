/*
 * Connects the parts of the friends screen to four lists: three filled by relationship and one by
 * name search. Clicks, toggles and the initial setup all lead to PopulateFriends, which stores the
 * current state, shows the matching parts and starts the first load of a relationship list.
 * Changes reported by the RelationshipManager go through Place, which lets each relationship list
 * add or remove the player. Searches run through SearchItemListData, whose state also decides
 * whether the message about an empty result is visible. Destroy must be called at the end to
 * detach the handlers and cancel the work still running.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>
/// Controls the tabs, lists and search of a <see cref="FriendsBrowserUI"/>. Each tab is identified by the relationship of the players in it;
/// the search tab has the state "undefined".
/// </summary>
public sealed class FriendsBrowserViewController
{
    private const string Friends = "a7a6719c-1b77-45d8-adf8-4863f091cd96";
    private const string Received = "e7e094e7-ff89-49c9-97db-881e109e60f8";
    private const string Sent = "8105e55d-8288-41e2-b50d-105085b12dd6";
    private const string Found = "452f039c-894e-4bcb-85b7-f967c941806a";
    private const string FriendsTabSelected = "f874d92d-7766-4d65-932e-fd4ffcd46a72";
    private const string Title = "e7b037bc-b146-4c5d-8c2f-2fc9af51001e";
    private const string RequestsTabSelected = "722e5968-fd3d-4a5c-bd86-148fedadfbcb";
    private const string Requests = "16eb4c86-8757-49c4-aa17-7dd48491b5a0";
    private const string SearchTabSelected = "78c2a90f-a4a1-489b-8bf4-cee262ea8218";
    private const string SearchContainer = "9565e22c-1e26-4a76-9d2c-76c05358159e";
    private const string NobodyFound = "fb6fa5ee-9e2e-44b2-865b-57ae82985952";
    private const string NobodyFoundText = "nobody-found";
    private const string ReceivedToggle = "994a7440-33fc-4906-8df2-cbacae472582";
    private const string SentToggle = "d7d26bc7-e68f-4676-abc2-b636dcfbe073";
    private const string NameField = "28f6405f-bef6-437b-aa61-83818b417f42";
    private const string FindButton = "60495639-91ce-4dda-8fa6-efe395fe0464";
    private const string FriendsTabButton = "499ae780-3a0e-4412-9a7d-caacd510f7c2";
    private const string RequestsTabButton = "a6d2cd52-de71-45e2-9789-3e85ac2f4e05";
    private const string SearchTabButton = "5bc73a9f-ae3e-4383-a482-61bcc6a72f09";
    private const string CloseButton = "2398daa9-22fc-4907-abab-ea91f937338f";

    /// <summary>
    /// Cancelled in Destroy. It stops searches and profile loads, and Place checks it before
    /// touching the lists.
    /// </summary>
    private readonly CancellationTokenSource work = new();
    private readonly FriendsItemListData[] lists;
    private readonly SearchItemListData search;
    private readonly UIBase[] friendsParts;
    private readonly UIBase[] requestsParts;
    private readonly UIBase[] searchParts;
    private readonly UIBase emptyListMessages;
    private readonly ToggleUI inboundRequestsButton;
    private readonly ToggleUI outboundRequestsButton;
    private readonly InputFieldUI searchInputField;
    private readonly ButtonUI searchInputButton;
    /// <summary>
    /// The state of the visible tab. It stands for both the main tab and, for requests, the chosen
    /// half: either pending state means the requests tab.
    /// </summary>
    private RelationshipState currentState;

    public FriendsBrowserViewController(FriendsBrowserUI view)
    {
        lists =
        [
            new(view.Part<ItemListUI>(Friends), RelationshipState.Approved),
            new(view.Part<ItemListUI>(Received), RelationshipState.WaitingForOwnApproval),
            new(view.Part<ItemListUI>(Sent), RelationshipState.WaitingForOtherApproval),
        ];
        // Kept apart from the relationship lists because it is filled only by a search:
        // PopulateFriends must not load a first page for it, and Place must not add or remove
        // players in it.
        search = new SearchItemListData(view.Part<ItemListUI>(Found));
        friendsParts = [view.Part<ImageUI>(FriendsTabSelected), view.Part<TextUI>(Title)];
        requestsParts = [view.Part<ImageUI>(RequestsTabSelected), view.Part<ContainerUI>(Requests)];
        searchParts = [view.Part<ImageUI>(SearchTabSelected), view.Part<ContainerUI>(SearchContainer)];
        emptyListMessages = view.Part<ContainerUI>(NobodyFound);
        view.Part<TextUI>(NobodyFoundText).SetLocalizeKey(FriendsBrowserView.NobodyFoundKey);
        inboundRequestsButton = view.Part<ToggleUI>(ReceivedToggle);
        outboundRequestsButton = view.Part<ToggleUI>(SentToggle);
        searchInputField = view.Part<InputFieldUI>(NameField);
        searchInputButton = view.OnClick(FindButton, SearchButtonClicked)!;
        // The button starts disabled and follows the text from then on, through
        // SearchInputFieldValueChanged.
        searchInputButton.IsInteractable = false;

        view.OnClick(FriendsTabButton, () => PopulateFriends(RelationshipState.Approved));
        // A click while the requests tab is open keeps the half that is shown, so somebody looking
        // at sent requests stays there. From another tab it starts with the received ones.
        view.OnClick(RequestsTabButton, () => PopulateFriends(currentState.IsPending() ? currentState : RelationshipState.WaitingForOwnApproval));
        view.OnClick(SearchTabButton, () =>
        {
            PopulateFriends(RelationshipState.Undefined);
            searchInputField.SetFocus();
        });
        view.OnClick(CloseButton, view.Close);
        inboundRequestsButton.Toggle.Changed.Add(_ => PopulateFriends(RelationshipState.WaitingForOwnApproval));
        outboundRequestsButton.Toggle.Changed.Add(_ => PopulateFriends(RelationshipState.WaitingForOtherApproval));
        searchInputField.InputField.Changed.Add(SearchInputFieldValueChanged);
        searchInputField.InputField.Submitted.Add(_ => SearchButtonClicked());
        searchInputField.InputField.Deselected.Add(SearchUnlessDone);
        Managers.RelationshipManager.OnRelationshipAdded += RelationshipAdded;
        Managers.RelationshipManager.OnRelationshipRemoved += RelationshipRemoved;
    }

    private IEnumerable<FriendsItemListData> AllLists => lists.Append(search);

    /// <summary>Opens the tab that the settings name, or the received friend requests if there are any.</summary>
    public void SetupFromConfig(FriendsBrowserConfig config)
    {
        FitColumns();
        foreach (var list in AllLists)
            list.Setup(config);
        // Unanswered requests take precedence over the configured tab: with one request waiting, a
        // default of Approved still opens the received requests.
        var isAnybodyWaiting = Managers.RelationshipManager.GetProfileCount(RelationshipState.WaitingForOwnApproval) > 0;
        PopulateFriends(isAnybodyWaiting ? RelationshipState.WaitingForOwnApproval : config.DefaultTab);
    }

    public void FitColumns()
    {
        // Only a window wider than it is high gets two columns: 1920 x 1080 gives 2, while 1080 x
        // 1920 and a square window give 1.
        var columns = App.Screen.Width > App.Screen.Height ? 2 : 1;
        // Lists that have the right number of columns already are skipped, so a resize that keeps
        // the orientation rebuilds no layout.
        foreach (var list in AllLists.Select(data => data.Element).Where(list => list.CurrentColumns != columns))
        {
            list.SetColumnCount(columns);
            list.GetItemList()!.RebuildLayout().Detach("A list of players does not fit the window");
        }
    }

    public void PopulateFriends(RelationshipState state)
    {
        // Must be set before ShowWhetherNobodyIsFound is called below, which reads it to tell
        // whether the search tab is open.
        currentState = state;
        Show(friendsParts, state == RelationshipState.Approved);
        Show(requestsParts, state.IsPending());
        Show(searchParts, state == RelationshipState.Undefined);
        // Set silently because the Changed handlers of both toggles call PopulateFriends, which
        // would otherwise start again from within itself.
        inboundRequestsButton.Toggle.SetSilently(state == RelationshipState.WaitingForOwnApproval);
        outboundRequestsButton.Toggle.SetSilently(state == RelationshipState.WaitingForOtherApproval);
        foreach (var list in AllLists)
            list.Element.Visible = list.State == state;
        ShowWhetherNobodyIsFound();
        // The search state matches none of these lists, so nothing is loaded for it. For the
        // others, Initialize loads only if no first page has been loaded or is on its way, so
        // switching back and forth sends no further requests.
        Array.Find(lists, list => list.State == state)?.Initialize();

        static void Show(UIBase[] parts, bool isVisible) => Array.ForEach(parts, part => part.Visible = isVisible);
    }

    public void SearchButtonClicked()
    {
        // The button is enabled by any text, even blanks, but the search needs something left
        // after trimming. Text of only spaces therefore does nothing.
        if (searchInputField.GetEnteredTextTrimmed() is { Length: > 0 } text)
            Search(text).Detach("A search for players has failed");
    }

    /// <summary>
    /// The relationship manager's events refer to this controller, so they must be released here or
    /// it would go on reacting to changes. The Deselected handler goes too, so that a field losing
    /// its focus later starts no search.
    /// </summary>
    public void Destroy()
    {
        Managers.RelationshipManager.OnRelationshipAdded -= RelationshipAdded;
        Managers.RelationshipManager.OnRelationshipRemoved -= RelationshipRemoved;
        searchInputField.InputField.Deselected.Remove(SearchUnlessDone);
        foreach (var list in AllLists)
            list.OnDestroyed();
        work.Cancel();
    }

    /// <summary>
    /// Searches when the field loses the focus, unless the results are up to date: a click on a result also takes the focus away, and must not
    /// replace the list.
    /// </summary>
    private void SearchUnlessDone(string text)
    {
        // SetSearch stores the text before it waits for the answer, so pressing Enter and then
        // leaving the field searches once. A failed search leaves the text stored as well;
        // repeating it takes the button, Enter or a change of the text.
        if (search.SearchString.Length == 0)
            SearchButtonClicked();
    }

    private void SearchInputFieldValueChanged(string text)
    {
        searchInputButton.IsInteractable = text.Length > 0;
        // Marks the results as out of date. The next loss of focus searches again, and the message
        // about an empty result disappears at once, while the list keeps its rows until new ones
        // arrive.
        search.SearchString = "";
        ShowWhetherNobodyIsFound();
    }

    private async Task Search(string text)
    {
        try
        {
            // A search overtaken by a newer one also returns normally here, without having changed
            // the list. The check that follows is still right, because it compares the latest text
            // with the one whose results are shown.
            await search.SetSearch(text, work.Token);
            ShowWhetherNobodyIsFound();
        }
        catch (ServiceException)
        {
            GenericPopupHelper.ShowPopup("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        }
    }

    /// <summary>
    /// Example: a search for "anna" with a total of 0 shows the message on the search tab. Changing
    /// the text to "ann" empties SearchString and hides it, until the new search has also ended
    /// with 0.
    /// </summary>
    private void ShowWhetherNobodyIsFound() => emptyListMessages.Visible = currentState == RelationshipState.Undefined && search.HasFoundNobody;

    private void RelationshipAdded(string profileId) => Place(ProfileManager.Instance.UpdateProfileData(profileId, work.Token)).Detach("A player is missing in his list");

    private void RelationshipRemoved(string profileId) =>
        Place(ProfileManager.Instance.GetProfileFromCacheOrService(profileId, work.Token)).Detach("A player stays in a list that he has left");

    /// <summary>Moves a player to the list that fits his current relationship, and removes him from the others.</summary>
    private async Task Place(Task<Profile?> loading)
    {
        // The lists ask for the relationship now, not when the event came, so a slow load still
        // ends with the current state. After an accepted request, the received list drops the
        // player and the friends list adds him; the sent list, where he is missing, stays
        // unchanged. A profile that could not be loaded changes nothing.
        if (await loading is { } profile && !work.IsCancellationRequested)
            await Task.WhenAll(lists.Select(list => list.Place(profile)));
    }
}
