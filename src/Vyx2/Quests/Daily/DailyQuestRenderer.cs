/*
 * Fills the rows of the daily goals from two sources: relation lists say which row, text and
 * picture belong to a goal, and QuestsDatabase supplies its definition and progress. SetUp loads
 * everything, renders once and then subscribes to events, each of which leads back to RenderGoals.
 * RenderGoals may therefore run many times on the same rows, so RenderRow sets each state anew and
 * OnClick replaces actions instead of adding them. Claiming is only published as an event, while
 * Swap asks the backend and updates the database itself.
 */
using System.Globalization;
using System.Numerics;
using Engine.Tweens;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows all daily goals. Fixed goals always have the same row; random goals fill the remaining rows in their order.</summary>
public sealed class DailyQuestRenderer : ItemListRendererBase
{
    private const string ParentRow = "Row 4";
    private const float PunchScale = 1.5f;
    private const float PunchSeconds = 0.2f;

    /// <summary>
    /// Holds the current action of each button. The single handler attached by OnClick looks it up
    /// at the moment of the click.
    /// </summary>
    private readonly Dictionary<ButtonUI, Action> clicks = [];
    /// <summary>
    /// Remembers the picture name last requested for each image, so that a progress update does not
    /// load the same picture again.
    /// </summary>
    private readonly Dictionary<DynamicImageUI, string> pictures = [];
    private IAssetLoader<DailyUiToQuestRelation>? fixedGoals;
    private IAssetLoader<DailyUiToQuestRelation>? randomGoals;
    private bool canReplaceRandomDailyQuest;

    public override string GetResourceId() => "daily_tasks";

    /// <summary>
    /// One list item contains all the rows, so it takes the panel's full width and keeps its own
    /// height.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, RectTransform.Height);

    /// <summary>
    /// Stays empty because the model is only a blank object from DailyQuestsPopup. The content
    /// comes from QuestsDatabase through RenderGoals.
    /// </summary>
    public override void RenderModel()
    {
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<UIBase>(ParentRow)?.Visible = false;
        SetUp().Detach("A daily quest could not be shown");
    }

    protected override void OnDisposed()
    {
        // Either list is still null if the popup closes before it has loaded.
        fixedGoals?.Dispose();
        randomGoals?.Dispose();
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_outro_2_ClosedDailyQuest).Detach("The end of the tour was not noticed");
        base.OnDisposed();
    }

    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Inactive parts are included because Show hides parts that a later rendering must find again.
    /// </summary>
    private static T? Part<T>(UIBase row, string name)
        where T : UIBase => row.GetAllInChildren<T>(includeInactive: true).Find(part => part.SceneObject.Name == name);

    private async Task SetUp()
    {
        try
        {
            // Both lists and the question about swaps are started before the first await, so they
            // load side by side with the progress.
            var (loadingFixed, loadingRandom) = (LoadFixedGoals(), LoadRandomGoals());
            var askingForSwaps = QuestManager.CanReplaceOneRandomDailyQuests(Lifetime);
            await QuestsDatabase.GetOnlineQuestProgress(Lifetime);
            await Task.WhenAll(loadingFixed, loadingRandom);
            canReplaceRandomDailyQuest = await askingForSwaps;
            // Rows are found by name, so nested loadables must be complete first. The renderer
            // leaves itself out of this wait.
            await App.Loop.Until(() => this.GetAllInChildren<UILoadable>(includeInactive: true).All(row => row == this || row.IsLoaded()), Lifetime);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // A cancellation bypasses this block. Other errors close the renderer and are rethrown
            // to the Detach call in SetupComponents.
            Close();
            throw;
        }

        RenderGoals();
        // Subscribing only now matters: RenderGoals relies on both lists being loaded. Progress is
        // drawn from the data at hand, while the two events below fetch progress and the
        // permission to swap again first.
        this.Listen<DailyQuestBackendProgressedEvent>(_ => RenderGoals());
        this.Listen<DailyQuestsCorrectedEvent>(_ => ShowAnew().Detach("The goals are not shown as they are"));
        this.Listen<NewDayEvent>(_ => ShowAnew().Detach("The goals of the new day are not shown"));

        // Each list is kept as soon as it has come, because the popup may be closed while the rest still loads.
        async Task LoadFixedGoals() => fixedGoals = await DailyQuestRelationConfigLoader.LoadConfig(DailyQuestRelationConfigLoader.FixedGoals, Lifetime);
        async Task LoadRandomGoals() => randomGoals = await DailyQuestRelationConfigLoader.LoadConfig(DailyQuestRelationConfigLoader.RandomGoals, Lifetime);
    }

    private async Task ShowAnew()
    {
        await QuestsDatabase.GetOnlineQuestProgress(Lifetime);
        canReplaceRandomDailyQuest = await QuestManager.CanReplaceOneRandomDailyQuests(Lifetime);
        RenderGoals();
    }

    private void RenderGoals()
    {
        foreach (var relation in fixedGoals!.Result!.ContainerToQuestId)
            RenderRow(relation.ContainerName, relation.QuestId, relation);
        // Without a relation, RenderRow skips Explain and leaves this row's text, picture and
        // tutorial button alone.
        RenderRow(ParentRow, QuestsDatabase.RandomDailyQuestParentId, relation: null);

        QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out var parent);
        foreach (var (index, goal) in (parent?.Children ?? []).Index())
        {
            // The number comes from the goal's position, starting at 1. A goal without a relation
            // is skipped but uses up its number, so the third goal still goes to the row ending in
            // "3".
            if (randomGoals!.Result!.ContainerToQuestId.Find(relation => relation.QuestId == goal.DefinitionId) is { } relation)
                RenderRow(relation.ContainerName + Number(index + 1), relation.QuestId, relation);
        }
    }

    private void RenderRow(string rowName, string questId, DailyQuestRelation? relation)
    {
        if (GetComponentByName<UIBase>(rowName) is not { } row)
            return;

        // The single & evaluates both lookups, so that definition and quest are both assigned even
        // if the first one fails.
        row.Visible = QuestsDatabase.TryGetDailyQuestDefinition(questId, out var definition) & QuestsDatabase.TryGetOnlineQuestData(questId, out var quest);
        if (definition is null || quest is null)
            return;

        var hasReward = definition.HasReward;
        Part<TextUI>(row, "reward_text")?.SetText(Number(definition.CalculateXpReward()));
        Part<TextUI>(row, "fame_reward_text")?.SetText(Number(definition.CalculateXpReward()));
        Part<TextUI>(row, "coin_reward_text")?.SetText(Number(definition.GetCurrencyReward("soft")));
        if (relation is not null)
            Explain(row, relation, isDone: quest.HasReachedGoal && !hasReward);

        // A reward counts as taken while the claim is still under way, which keeps the claim
        // button hidden if the row is rendered again meanwhile.
        var isTaken = hasReward && (quest.IsClaimed || quest.IsBeingClaimed);
        Show("btn_disabled", isTaken);
        Show("blocking_image", isTaken);
        Show("quest_completed", quest.HasReachedGoal && !hasReward);
        Show("bt_counting", !quest.HasReachedGoal);
        Part<ButtonUI>(row, "bt_counting")?.SetText($"{quest.Progress}/{definition.Target}");

        Show("btn_claim", hasReward && quest.HasReachedGoal && !isTaken);
        OnClick(row, "btn_claim", () =>
        {
            // The row changes at once, without waiting for an answer. If the claim fails,
            // DailyQuestsCorrectedEvent has the goals fetched and drawn again.
            Show("btn_claim", false);
            Show("btn_disabled", true);
            Show("blocking_image", true);
            EventBus.Instance.Publish(new DailyQuestClaimedEvent(quest));
        });

        Show("randomizeButton", canReplaceRandomDailyQuest && !quest.HasReachedGoal);
        OnClick(row, "randomizeButton", () => Swap(quest, row).Detach("A daily quest could not be swapped"));

        void Show(string part, bool isVisible) => Part<UIBase>(row, part)?.Visible = isVisible;
    }

    private void Explain(UIBase row, DailyQuestRelation relation, bool isDone)
    {
        var text = Part<TextUI>(row, "explanation_text");
        text?.SetLocalizeKey(relation.DescriptionLocales);
        // The localised text is read back to strike it through, so the key must be set first.
        if (isDone)
            text?.SetMarkup($"<s>{text.GetText()}</s>");

        if (Part<DynamicImageUI>(row, "task_image") is { } picture && pictures.GetValueOrDefault(picture) != relation.GoalImageName)
            picture.Load(pictures[picture] = relation.GoalImageName);
        OnClick(row, "tutorial_button", () => Managers.UIManager.Open<DailyQuestsTutorialPopup>(
            nameof(UIConfig.FixedLayers.Back), parameters: DailyQuestsTutorialPopup.CreateParametersObject(relation)));
    }

    /// <summary>Sets the action of a button. Rows are filled repeatedly, so the previous action is replaced.</summary>
    private void OnClick(UIBase row, string buttonName, Action click)
    {
        if (Part<ButtonUI>(row, buttonName) is not { } button)
            return;

        // Attaches one handler per button. Attaching one at every rendering would make a single
        // click run several actions.
        if (!clicks.ContainsKey(button))
            button.Clicked += () => clicks[button]();
        clicks[button] = click;
    }

    /// <summary>
    /// Exchanges a random goal. The request is not tied to the popup's lifetime, so a granted swap
    /// reaches QuestsDatabase even if the popup has closed meanwhile.
    /// </summary>
    private async Task Swap(PersonalQuestData quest, UIBase row)
    {
        var button = Part<ButtonUI>(row, "randomizeButton")!;
        button.IsInteractable = false;
        if (await QuestManager.ReplaceOneRandomDailyQuestsRequest(quest.DefinitionId, CancellationToken.None) is not { } other)
        {
            button.OrNull()?.IsInteractable = true;

            // The backend also refuses if the goal's day is over. The goals of the new day then appear by themselves.
            if (QuestsDatabase.IsUpToDate)
                EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            return;
        }

        QuestsDatabase.ReplaceQuest(quest, other, isRandomDailyQuest: true);
        // Only drawing needs a living renderer, which is why this check follows the database
        // update.
        if (!this.IsAlive())
            return;

        // Hides the swap button in every row that RenderGoals draws next.
        canReplaceRandomDailyQuest = false;
        RenderGoals();
        if (Part<DynamicImageUI>(row, "task_image") is { RectTransform: var picture })
            picture.TweenScale(picture.LocalScale * PunchScale, PunchSeconds).SetLoops(2, yoyo: true);
    }
}
