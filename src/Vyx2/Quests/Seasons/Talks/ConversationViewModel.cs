/*
 * Runs a conversation as a walk over page ids. GoToPage decides whether to close, to skip a page
 * or to show it. LoadPage copies the page into observable properties, from which the frame and the
 * page views draw themselves, and opens a view for a page type that has none yet. The commands for
 * answers, claims and the next page lead back to GoToPage. WithContext must come first, because
 * the rest relies on the quest, record and pages it stores. Dispose finally calls EndConversation,
 * which judges by ActivePage whether the quest moves on.
 */
using System.Numerics;
using Vyx2.Rewards;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.UI;
using CollectsController = Vyx2.Rewards.CollectsController;

namespace Vyx2.Quests.Seasons;

/// <summary>Leads through the pages of a conversation. If it is closed on its last page, its quest gets the next state.</summary>
public sealed class ConversationViewModel : ViewModel
{
    /// <summary>
    /// A page id that stands for no page. An answer or a next button with this target closes the
    /// conversation.
    /// </summary>
    private const int EndPage = -1;

    private readonly IViewManager viewManager;
    private readonly IQuestController questController;
    private readonly IEventBus eventBus;
    /// <summary>
    /// Cancels the opening of page views when the conversation is closed. Changes of the quest do
    /// not use it, so they go on after closing.
    /// </summary>
    private readonly CancellationTokenSource end = new();
    /// <summary>
    /// Page views that have finished loading, one per type. They are hidden and shown again instead
    /// of being reopened.
    /// </summary>
    private readonly Dictionary<ConversationViewType, SceneObject> views = [];
    private IReadOnlyList<IConversationModel> pages = [];
    private ISeasonalEventModel record = null!;
    private IQuest quest = null!;
    private Transform viewContainer = null!;
    /// <summary>
    /// The type whose view was last requested. A view enters the dictionary only after loading, so
    /// this keeps a second page of the same type from requesting it again in the meantime.
    /// </summary>
    private ConversationViewType lastLoadedType;
    private bool isClaiming;
    private bool isDisposed;

    public ConversationViewModel(IViewManager viewManager, IQuestController questController, IEventBus eventBus)
    {
        this.viewManager = viewManager;
        this.questController = questController;
        this.eventBus = eventBus;
        NextCommand = new RelayCommand(() => GoToPage(NextPageId), () => NextButton);
        GoToPageCommand = new RelayCommand<int>(GoToPage, id => pages.Any(page => page.PageId == id));
        AcceptCommand = new RelayCommand(() => GoToPage(AcceptedPage));
        DeclineCommand = new RelayCommand(() => GoToPage(DeclinedPage));
        // Refuses a second click while a claim is running, and a claim when there is neither XP
        // nor currency to give.
        ClaimCurrencyCommand = new RelayCommand(
            () => ClaimCurrency().Detach("A conversation did not go on after its reward"), () => !isClaiming && (XpReward > 0 || quest.CurrencyRewards.Length > 0));
        ClaimItemCommand = new RelayCommand(ClaimItem, () => quest.ItemRewards.Length > 0);
    }

    public int ActivePage { get; private set => SetField(ref field, value); }

    public ConversationViewType ViewType { get; private set => SetField(ref field, value); }

    public string? ViewTemplateName { get; private set => SetField(ref field, value); }

    public ConversationViewLayout ViewLayout { get; private set => SetField(ref field, value); }

    /// <summary>Asset key of the character. Raises a change on each page, even for the same character, so that he returns if he was hidden.</summary>
    public string? AvatarModel { get; private set => SetField(ref field, value, forcePropertyChange: true); }

    public string? AvatarAnimation { get; private set => SetField(ref field, value); }

    public string? TitleKey { get; private set => SetField(ref field, value); }

    public string? TextKey { get; private set => SetField(ref field, value); }

    public ConversationLocaleArgument LocaleArgument { get; private set => SetField(ref field, value); }

    /// <summary>Day of the month from which the character says something else. 0 if there is no such day.</summary>
    public int Until => record.Until;

    public string? AcceptLocale { get; private set => SetField(ref field, value); }

    public string? DeclineLocale { get; private set => SetField(ref field, value); }

    public bool NextButton { get; private set => SetField(ref field, value); }

    public int NextPageId { get; private set => SetField(ref field, value); }

    public int AcceptedPage { get; private set => SetField(ref field, value); }

    public int DeclinedPage { get; private set => SetField(ref field, value); }

    public bool AcceptEnds => AcceptedPage == EndPage;

    /// <summary>Whether the declining answer ends the conversation. If not, it leads to another page, such as a shop or a reply.</summary>
    public bool DeclineEnds => DeclinedPage == EndPage;

    public string? ShopId { get; private set => SetField(ref field, value); }

    public string[]? BoyTags { get; private set => SetField(ref field, value); }

    public string[]? GirlTags { get; private set => SetField(ref field, value); }

    public int SoftCurrencyReward { get; private set => SetField(ref field, value); }

    public int HardCurrencyReward { get; private set => SetField(ref field, value); }

    public int XpReward { get; private set => SetField(ref field, value); }

    public IReadOnlyList<IItemRelation>? ItemRewards { get; private set => SetField(ref field, value); }

    public RelayCommand NextCommand { get; }

    public RelayCommand<int> GoToPageCommand { get; }

    public RelayCommand AcceptCommand { get; }

    public RelayCommand DeclineCommand { get; }

    public RelayCommand ClaimCurrencyCommand { get; }

    public RelayCommand ClaimItemCommand { get; }

    /// <summary>
    /// Call this before a view is bound, since the claim commands read the quest. The conversation
    /// needs at least one page; the first in the list opens, whatever its id.
    /// </summary>
    public ConversationViewModel WithContext(ISeasonalEventModel conversation, IQuest itsQuest, Transform container)
    {
        record = conversation;
        pages = conversation.ConversationModel!;
        quest = itsQuest;
        viewContainer = container;
        GoToPage(pages[0].PageId);
        return this;
    }

    public override void Dispose()
    {
        if (isDisposed)
            return;

        // Set before anything else, so that a repeated call cannot change the quest or publish the
        // triggers twice.
        isDisposed = true;
        EndConversation().Detach("A quest of the season did not move on after its conversation");
        end.Cancel();
        end.Dispose();
        base.Dispose();
    }

    private void GoToPage(int pageId)
    {
        // ActivePage is not changed here. It keeps the id of the page on which the player stopped,
        // which EndConversation needs.
        if (pageId == EndPage)
        {
            Close();
            return;
        }

        // Checked at each step, because the time can run out while the player is reading.
        if (record.IsTooLate)
        {
            ConversationHandler.SayThatItIsTooLate();
            Close();
            return;
        }

        // Set even if the page is then skipped. Say page 3 of the ids 0 to 3 is an item reward,
        // the quest has no items and the next id is -1: the conversation closes with ActivePage 3
        // and still counts as finished.
        ActivePage = pageId;
        if (pages.First(page => page.PageId == pageId) is { Type: ConversationViewType.ItemReward } page && quest.ItemRewards.Length == 0)
        {
            // The player has the thing already, and coins have come with the other rewards.
            GoToPage(page.NextPageId);
            return;
        }

        LoadPage().Detach("A page of a conversation could not be shown");
    }

    private async Task LoadPage()
    {
        var page = pages.First(page => page.PageId == ActivePage);
        // The right view must be active before TextKey changes, because a page types its text only
        // while it is active. Hiding the others stops their typing.
        foreach (var (type, view) in views)
            view.SetActive(type == page.Type);

        ViewType = page.Type;
        ViewTemplateName = page.ViewTemplateName;
        // The layout must be set before the avatar, because ConversationMainView reads it to
        // choose the side on which the character is loaded.
        ViewLayout = page.Layout;
        AvatarModel = page.Avatar;
        AvatarAnimation = page.Animation;
        TitleKey = page.Title;
        TextKey = page.Text;
        LocaleArgument = page.LocaleArgument;
        AcceptLocale = page.AcceptLocale;
        DeclineLocale = page.DeclineLocale;
        NextButton = page.NextButton;
        NextPageId = page.NextPageId;
        AcceptedPage = page.AcceptedPage;
        DeclinedPage = page.DeclinedPage;
        ShopId = page.ShopId;
        BoyTags = page.BoyTags;
        GirlTags = page.GirlTags;
        // The amounts are ready before the view opens, and ClaimCurrencyCommand depends on
        // XpReward.
        if (page.Type == ConversationViewType.Reward)
            ReadRewards();
        if (page.Type == ConversationViewType.ItemReward && quest.ItemRewards.Length > 0)
            ItemRewards = await Services.Require<IManagedItemDescriptionService>().TryGetItemRelationsFromLookUpAsync(quest.ItemRewards, CancellationToken.None);

        // The wait for the items may have outlasted the conversation. After Dispose, the token
        // source that LoadView uses is no longer available, so nothing may be opened.
        if (isDisposed || page.Type == lastLoadedType || views.ContainsKey(page.Type))
            return;

        lastLoadedType = page.Type;
        await LoadView(page.Type);
    }

    private void ReadRewards()
    {
        // A currency that the quest does not give leaves the old amount. With a single reward of
        // 50 "soft", SoftCurrencyReward becomes 50 and HardCurrencyReward stays as it was.
        SoftCurrencyReward = AmountOf("soft") ?? SoftCurrencyReward;
        HardCurrencyReward = AmountOf("hard") ?? HardCurrencyReward;
        if (!string.IsNullOrEmpty(quest.XpReward))
            XpReward = FormulaUtility.GetXpFromFormula(quest.XpReward);
    }

    /// <summary>
    /// Takes the first reward of this type, and gives null if there is none, which differs from an
    /// amount of 0.
    /// </summary>
    private int? AmountOf(string currency) => Array.Find(quest.CurrencyRewards, reward => reward.Type == currency)?.Amount;

    private async Task LoadView(ConversationViewType type)
    {
        try
        {
            var view = type switch
            {
                ConversationViewType.Normal => await ShowConversationLayout<ConversationNormalView>(),
                ConversationViewType.Reward => await ShowConversationLayout<ConversationCurrencyRewardView>(),
                ConversationViewType.ItemReward => await ShowConversationLayout<ConversationItemRewardView>(),
                ConversationViewType.Shop => await ShowConversationLayout<ConversationShopView>(),
                ConversationViewType.SpecialCurrencyShop => await ShowConversationLayout<ConversationSpecialShopView>(),
                _ => throw new NotSupportedException($"Unknown conversation view type: {type}"),
            };
            if (view is null)
                return;

            views[type] = view;
            // The player may have gone on to a page of another type during loading. The view is
            // then kept, but hidden.
            view.SetActive(type == ViewType);
        }
        catch (OperationCanceledException)
        {
            // The conversation was closed while the page was loading.
        }
        catch (NotSupportedException e)
        {
            Report.Error(e.Message);
        }
    }

    private async Task<SceneObject?> ShowConversationLayout<TView>()
        where TView : ConversationPageView
    {
        var view = await viewManager.OpenTemplateAsync<TView>(ViewTemplateName ?? "", viewContainer, end.Token);
        // The view binds to properties that LoadPage has already filled. It is null if no view was
        // opened.
        view?.ViewModel = this;
        return view?.SceneObject;
    }

    /// <summary>Stays on the page if the claim fails, so that the player can try again.</summary>
    private async Task ClaimCurrency()
    {
        SetClaiming(true);
        try
        {
            // Closing the conversation does not cancel the claim, so the conversation may be over
            // when this returns.
            await questController.ChangeQuestState(quest, QuestState.Complete, CancellationToken.None);
        }
        catch (ServiceException)
        {
            eventBus.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            return;
        }
        finally
        {
            SetClaiming(false);
        }

        // Reached only after a successful claim. The dictionary requires that each currency type
        // occurs once among the rewards.
        SpecialEffectMovement.Instance.PlayAnimation(
            Vector3.Zero, XpReward, SoftCurrencyReward, HardCurrencyReward, otherCurrencies: quest.CurrencyRewards.ToDictionary(reward => reward.Type, reward => reward.Amount));
        if (!isDisposed)
            GoToPage(NextPageId);
    }

    private void SetClaiming(bool value)
    {
        isClaiming = value;
        ClaimCurrencyCommand.RaiseCanExecuteChanged();
    }

    private void ClaimItem()
    {
        // The items are found under the quest's id with this suffix. The conversation goes on
        // without waiting for the player to look at them.
        Controllers.Get<CollectsController>().ShowCollects(quest.DefinitionId + "_quest_reward");
        GoToPage(NextPageId);
    }

    private async Task EndConversation()
    {
        // Compares an id with a position, so page ids must count up from 0. With 4 pages, only id
        // 3 is the last; if the player leaves on another page, the quest stays as it is.
        if (ActivePage != pages.Count - 1)
            return;

        // The last page may have stayed open until the time ran out, so the check in GoToPage is
        // not enough.
        if (record.IsTooLate)
        {
            ConversationHandler.SayThatItIsTooLate();
            return;
        }

        // The quest may already have the wanted state, for example through a claim on the way. The
        // change is then left out, but the triggers below are still published.
        if (record.QuestAction != QuestState.None && quest.State != record.QuestAction)
            await questController.ChangeQuestState(quest, record.QuestAction, CancellationToken.None);
        // Comes after the change of state, so that no screen opens if that change throws.
        foreach (var trigger in record.Triggers ?? [])
            eventBus.Publish(new SeasonalEventTriggersEvent(trigger));

        // The last conversation of a season can give the player a badge.
        if (quest.State == QuestState.Awarded)
            ServiceLocator.Find<IGenericRewardPopups>()?.ShowUnseenAchievements();
    }
}
