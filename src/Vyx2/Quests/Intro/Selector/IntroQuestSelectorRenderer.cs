using System.Globalization;
using System.Numerics;
using Engine.Animation;
using Engine.Text;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>The card of a chapter of the guided tour, with its rewards or the level that it requires.</summary>
public sealed class IntroQuestSelectorRenderer : Component
{
    private const string UnlockTrigger = "Unlock";
    private const string OpenState = "Open";
    private const string UnlockEffect = "star_burst";
    private const int EffectOverScreens = 60;

    /// <summary>Units of the screen for one of the effect, which is made for rooms.</summary>
    private const float EffectScale = 110f;

    private const double SecondsBeforeUnlocking = 1;

    private bool isSelected;

    public event Action<IntroQuestSelectorRenderer>? ClickedAcceptButton;

    public event Action<IntroQuestSelectorRenderer>? ClickedAbandonButton;

    public event Action<IntroQuestSelectorRenderer>? ClickedQuestButton;

    public IntroQuestId QuestId { get; set; }

    public SceneObject QuestImageDefault { get; set; } = null!;

    /// <summary>Shown in place of <see cref="QuestImageDefault"/> to players whose avatar is a boy.</summary>
    public SceneObject QuestImageBoy { get; set; } = null!;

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

    /// <summary>Says in place of the rewards what is missing, where that is not a level.</summary>
    public TemplateLocalize MissingText { get; set; } = null!;

    /// <summary>The chapter's quest. Null until it has loaded.</summary>
    [NotAuthored]
    public Quest? Quest { get; private set; }

    /// <summary>The chapter's offline counterpart, which exists only in the client. Null until it has loaded.</summary>
    [NotAuthored]
    public Quest? OfflineQuest { get; private set; }

    /// <summary>Whether the player cannot start the chapter yet.</summary>
    [NotAuthored]
    public bool Locked { get; private set; }

    /// <summary>Whether the chapter is locked for another reason than the player's level.</summary>
    public bool IsMissingSomething => Locked && MissingText.SceneObject.ActiveSelf;

    public void WithContext(Quest? quest, Quest? offlineQuest, bool boy)
    {
        Quest = quest;
        OfflineQuest = offlineQuest;
        QuestImageDefault.SetActive(!boy);
        QuestImageBoy.SetActive(boy);
        if (Quest is null)
            return;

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
        QuestCompletedContainer.SetActive(Quest.Completed);
        RewardsContainer.SetActive(!Quest.Completed && !MissingText.SceneObject.ActiveSelf);
        var isRunning = !Quest.Completed && OfflineQuest?.IsActive == true;
        AbandonButton.SceneObject.SetActive(isRunning);
        AcceptButton.SceneObject.SetActive(isSelected && !Locked && !Quest.Completed && !isRunning);
    }

    /// <param name="level">The level that the player needs for the chapter.</param>
    public void Lock(string level)
    {
        Locked = true;
        PadlockContainer.SetActive(true);
        LvlLockText.Text = level;
    }

    /// <param name="missing">The text that says what the player needs for the chapter.</param>
    /// <param name="arguments">What is inserted into the text.</param>
    public void Lock(string missing, object?[]? arguments)
    {
        Lock("");
        MissingText.SceneObject.SetActive(true);
        MissingText.SetKeyAndFormat(missing, arguments);
        SetupVisibility();
    }

    public void Unlocked()
    {
        Locked = false;
        PadlockContainer.SetActive(false);
    }

    /// <summary>Opens the padlock before the player's eyes. Ends when it is gone. Meanwhile he may already click, also on this card.</summary>
    public async Task Unlock()
    {
        Locked = false;
        MissingText.SceneObject.SetActive(false);
        SetupVisibility();
        await App.Loop.Seconds(SecondsBeforeUnlocking, Lifetime);

        var animator = PadlockContainer.Get<Animator>()!;
        animator.SetTrigger(UnlockTrigger);
        await App.Loop.Until(() => animator.GetState().IsName(OpenState), Lifetime);

        if (Managers.ParticlesManager.GetParticle(UnlockEffect, Transform, PadlockContainer.Transform.LocalPosition) is { } effect)
        {
            effect.Layer = LayerTable.UI;
            effect.SortingOrder = EffectOverScreens;
            effect.Transform.LocalScale = new Vector3(EffectScale);
        }

        Unlocked();
    }

    protected override void OnCreated()
    {
        AcceptButton.Clicked.Add(() => ClickedAcceptButton?.Invoke(this));
        AbandonButton.Clicked.Add(() => ClickedAbandonButton?.Invoke(this));
        QuestButton.Clicked.Add(() => ClickedQuestButton?.Invoke(this));
    }
}
