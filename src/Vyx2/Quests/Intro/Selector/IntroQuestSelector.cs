/*
 * Lets the player pick, start or abandon a chapter of the guided tour, each on its own card.
 * OpenView opens the popup and then awaits Setup, which loads the online and offline quest of each
 * card and locks it where a level or permission is missing. The card buttons lead to Choose,
 * Accept and AskWhetherToAbandon, which share the selection in lastActive. Accept does not start a
 * chapter itself: it closes the popup and raises an event with the chosen id.
 */
using System.Globalization;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The popup in which the player chooses a chapter of the guided tour.</summary>
public sealed class IntroQuestSelector : View
{
    private const string Address = "intro_quest_selector";
    private const string HostsWords = "host_conversations";
    private const string IntroQuestSelectorTitle1 = "VYX2_INTROQUEST_INTRO_MENU_HEADLINE";
    private const string IntroQuestSelectorTitle2 = "VYX2_INTROQUEST_INTRO_MENU_HEADLINE_2";

    /// <summary>Followed by the id of a chapter whose padlock the player has seen opening.</summary>
    private const string SeenUnlocked = "tour_unlocked_";

    /// <summary>
    /// The selected card, or null while there is none. Abandon reads it when the player confirms,
    /// so it must be set before he is asked.
    /// </summary>
    private IntroQuestSelectorRenderer? lastActive;
    private QuestAbandonConfirmPopup? confirmPopup;

    public TemplateLocalize TitleText { get; set; } = null!;

    /// <summary>The cards in the popup, one for each chapter.</summary>
    public List<IntroQuestSelectorRenderer> IntroQuests { get; set; } = [];

    public Button CloseButton { get; set; } = null!;

    /// <summary>If no chapter is open to the player yet, the host says for which one he waits instead.</summary>
    /// <param name="forQuestId">The quest whose parts are the chapters. If it does not exist or all parts are done, nothing opens.</param>
    public static void Open(string forQuestId) => OpenView(forQuestId).Detach("The chapters of the tour cannot be chosen");

    public override void Close()
    {
        FlowEvents.Raise(VYXEvents.IntroQuestSelectorClosed);
        base.Close();
    }

    protected override void OnCreated()
    {
        FlowEvents.Raise(VYXEvents.IntroQuestSelectorOpened);
        CloseButton.Clicked.Add(Close);
        this.Listen<StandingEvent>(_ => IntroQuests.ForEach(SetupStanding));
        foreach (var card in IntroQuests)
        {
            card.ClickedQuestButton += Choose;
            card.ClickedAcceptButton += Accept;
            card.ClickedAbandonButton += AskWhetherToAbandon;
        }
    }

    /// <summary>
    /// The confirmation popup may still be open when this view goes. Without the unsubscription,
    /// its answer would reach a removed view.
    /// </summary>
    protected override void OnRemoved()
    {
        confirmPopup?.Confirmed -= Abandon;
        base.OnRemoved();
    }

    private static async Task OpenView(string forQuestId)
    {
        if (await QuestManager.TryGetQuest(forQuestId) is { Parts: [_, ..] chapters })
        {
            // Finished and resting chapters do not count. If only the friends chapter is
            // unfinished and friends are not allowed, the list is empty, and neither the popup nor
            // the host's words appear.
            var left = chapters.FindAll(static chapter => !chapter.Completed && !IntroQuestInfo.Rests(chapter.IntroQuestId));
            if (!left.Exists(static chapter => IntroQuestInfo.IsOpen(chapter.IntroQuestId)))
            {
                if (left.Count > 0 && await QuestConversationMap.Choose(HostsWords, DataModels.Get<UserSession>().CancellationToken) is { } words)
                    ConversationPopup.ShowConversation(words);
                return;
            }
        }

        var view = await Managers.ViewManager.OpenExclusiveTemplateAsync<IntroQuestSelector>(Address, nameof(UIConfig.FixedLayers.Front), CancellationToken.None);
        if (view is not null)
            await view.Setup(forQuestId);
    }

    private async Task Setup(string forQuestId)
    {
        try
        {
            if (await QuestManager.TryGetQuest(forQuestId) is not { CanAcceptIntroQuest: true })
            {
                Close();
                return;
            }

            var isBoy = AvatarGender.GetGender() == "Boy";
            foreach (var card in IntroQuests)
            {
                // Two answers are awaited for each card, and the player may close the popup
                // meanwhile, so the view is checked before the card is touched.
                var (quest, offlineQuest) = (await QuestManager.TryGetQuest(card.QuestId), await QuestManager.TryGetQuest(card.QuestId + "_offline"));
                if (!this.IsAlive())
                    return;

                card.WithContext(quest, offlineQuest, isBoy);
                // Needs the quest that WithContext has set. The level comes first, so that a
                // missing permission can put its own line on the card afterwards.
                SetupLevelGating(card);
                SetupStanding(card);
            }
        }
        catch
        {
            Close();
            throw;
        }

        TitleText.Key = IntroQuests.Exists(card => card.Quest?.Completed == true) ? IntroQuestSelectorTitle2 : IntroQuestSelectorTitle1;
        // Takes the first unlocked, unfinished card: of a finished, a locked and an open one, the
        // third. If there is none, lastActive stays null and no card is selected.
        lastActive ??= IntroQuests.Find(card => card is { Locked: false, Quest.Completed: false });
        foreach (var card in IntroQuests)
            card.SetSelected(card == lastActive);
    }

    /// <summary>Shows the padlock of a chapter that requires a level. The first time after the player has reached it, he sees the padlock open.</summary>
    private static void SetupLevelGating(IntroQuestSelectorRenderer card)
    {
        var levels = ServiceLocator.GetInstance<ILevelGatingController>();
        var feature = IntroQuestInfo.FeatureOf(card.QuestId);
        if (feature == LevelGatedFeature.None || card.Quest is not { Completed: false })
            return;

        // Three cases: a level not reached keeps the padlock shut with the level on it, one
        // reached but not yet seen is locked and then opened at once, and one already seen returns
        // without a padlock.
        var isReached = levels.ConditionsMet(feature);
        if (isReached && ServiceLocator.GetInstance<IStorageService>().TryLoad(SeenUnlocked + card.QuestId, out int _))
            return;

        card.Lock(levels.GetLevel(feature).ToString(CultureInfo.CurrentCulture));
        if (isReached)
            Unlock(card).Detach("The padlock of a chapter did not open");
    }

    /// <summary>Shows on a card what the player may not do yet, and unlocks it as soon as he may.</summary>
    private static void SetupStanding(IntroQuestSelectorRenderer card)
    {
        // Finished chapters, those under way and cards without their quests are left alone, so a
        // StandingEvent does not lock a chapter in progress.
        if (card is not { Quest.Completed: false, OfflineQuest.IsActive: false })
            return;

        if (IntroQuestInfo.FindMissing(card.QuestId) is { } missing && AccountGate.LineFor(missing) is var (line, arguments))
            card.Lock(line, arguments);
        else if (card.IsMissingSomething)
            card.Unlock().Detach("The padlock of a chapter did not open");
    }

    private static async Task Unlock(IntroQuestSelectorRenderer card)
    {
        // Saved only after the padlock has opened. If that fails, the player is shown it again
        // next time.
        await card.Unlock();
        ServiceLocator.GetInstance<IStorageService>().Save(SeenUnlocked + card.QuestId, 1);
    }

    /// <summary>Selects a chapter, or says what the player needs for it.</summary>
    private void Choose(IntroQuestSelectorRenderer card)
    {
        if (!card.Locked)
            Select(card);
        else if (IntroQuestInfo.FindMissing(card.QuestId) is { } missing)
            AccountGate.Pass(missing, Lifetime, "intro_quest").Detach("The player does not learn how he can make friends");
        else
            ServiceLocator.GetInstance<ILevelGatingController>().NotifyConditionsNotMet(IntroQuestInfo.FeatureOf(card.QuestId));
    }

    private void Select(IntroQuestSelectorRenderer card)
    {
        if (card == lastActive)
            return;

        lastActive?.SetSelected(false);
        lastActive = card;
        card.SetSelected(true);
    }

    private void Accept(IntroQuestSelectorRenderer card)
    {
        // IntroQuestSelectorClosed is thus raised before the choice. The event below carries the
        // id of the offline quest, not that of the card.
        Close();
        FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, card.OfflineQuest!.IntroQuestId);
    }

    private void AskWhetherToAbandon(IntroQuestSelectorRenderer card)
    {
        // Confirmed passes no card, so this one has to be selected before the question: Abandon
        // takes lastActive.
        Select(card);
        if (confirmPopup.IsAlive())
            return;

        confirmPopup = QuestAbandonConfirmPopup.Open();
        confirmPopup.Confirmed += Abandon;
    }

    private void Abandon()
    {
        confirmPopup = null;
        AbandonChapter(lastActive!).Detach("The player is still on the tour");
    }

    private async Task AbandonChapter(IntroQuestSelectorRenderer card)
    {
        // Only a guide that leads this very chapter is stopped, and before its quests are
        // abandoned. A guide in another chapter goes on.
        if (TourGuide.Current is { } guide && guide.Chapter == card.QuestId)
            guide.Stop();
        await card.Quest!.AbandonQuest();
        await card.OfflineQuest!.AbandonQuest();
        if (!this.IsAlive())
            return;

        foreach (var shown in IntroQuests)
            shown.SetupVisibility();
    }
}
