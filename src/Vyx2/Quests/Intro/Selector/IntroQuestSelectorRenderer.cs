using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>The card of a chapter of the guided tour, with its rewards or the level that it requires.</summary>
public sealed class IntroQuestSelectorRenderer : Component
{
    private bool isSelected;

    public event Action<IntroQuestSelectorRenderer>? ClickedAcceptButton;

    public event Action<IntroQuestSelectorRenderer>? ClickedAbandonButton;

    public event Action<IntroQuestSelectorRenderer>? ClickedQuestButton;

    public IntroQuestId QuestId { get; set; }

    public SceneObject SelectedContainer { get; set; } = null!;

    public SceneObject PadlockContainer { get; set; } = null!;

    public SceneObject RewardsContainer { get; set; } = null!;

    public SceneObject QuestCompletedContainer { get; set; } = null!;

    public Button AcceptButton { get; set; } = null!;

    public Button AbandonButton { get; set; } = null!;

    public Button QuestButton { get; set; } = null!;

    public TextGraphic FameText { get; set; } = null!;

    public TextGraphic GlintCoinsText { get; set; } = null!;

    public TextGraphic LvlLockText { get; set; } = null!;

    /// <summary>The chapter's quest. Null until it has loaded.</summary>
    [NotAuthored]
    public Quest? Quest { get; private set; }

    /// <summary>The chapter's offline counterpart, which exists only in the client. Null until it has loaded.</summary>
    [NotAuthored]
    public Quest? OfflineQuest { get; private set; }

    /// <summary>Whether the player has not reached the level that the chapter requires.</summary>
    [NotAuthored]
    public bool Locked { get; private set; }

    public async Task Load()
    {
        Quest = await QuestManager.TryGetQuest(QuestId);
        OfflineQuest = await QuestManager.TryGetQuest(QuestId + "_offline");
        if (!this.IsAlive() || Quest is null)
            return;

        var levels = ServiceLocator.GetInstance<ILevelGatingController>();
        var feature = IntroQuestInfo.FeatureOf(QuestId);
        Locked = feature != LevelGatedFeature.None && !Quest.Completed && !levels.ConditionsMet(feature);
        LvlLockText.Text = levels.GetLevel(feature).ToString(CultureInfo.CurrentCulture);
        var (fame, coins, _) = Quest.GetRewardsData();
        FameText.Text = fame.ToString(CultureInfo.CurrentCulture);
        GlintCoinsText.Text = coins.ToString(CultureInfo.CurrentCulture);
        GlintCoinsText.SceneObject.SetActive(coins > 0);
        SetupVisibility();
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        SetupVisibility();
    }

    public void SetupVisibility()
    {
        if (Quest is null)
            return;

        SelectedContainer.SetActive(isSelected);
        PadlockContainer.SetActive(Locked);
        QuestCompletedContainer.SetActive(Quest.Completed);
        RewardsContainer.SetActive(!Quest.Completed);
        var isRunning = !Quest.Completed && OfflineQuest?.IsActive == true;
        AbandonButton.SceneObject.SetActive(isRunning);
        AcceptButton.SceneObject.SetActive(isSelected && !Quest.Completed && !isRunning);
    }

    protected override void OnCreated()
    {
        AcceptButton.Clicked.Add(() => ClickedAcceptButton?.Invoke(this));
        AbandonButton.Clicked.Add(() => ClickedAbandonButton?.Invoke(this));
        QuestButton.Clicked.Add(() => ClickedQuestButton?.Invoke(this));
    }
}
