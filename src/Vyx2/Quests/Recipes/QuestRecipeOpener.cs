/*
 * Publishes an OpenQuestRecipeEvent when its button is clicked, and decides when that button can
 * be seen. Changes of the quest, the home editor and the wardrobe all lead to UpdateVisibility,
 * which works out the result anew from quest and isInTheWay.
 */
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>A button of the main screen that opens a recipe. Visible while the recipe's quest is active.</summary>
public sealed class QuestRecipeOpener : View
{
    private Quest? quest;
    /// <summary>
    /// Shared by the home editor and the wardrobe: the latest event from either one sets it.
    /// </summary>
    private bool isInTheWay;

    [Authored]
    private string QuestId { get; set; } = "";

    [Authored]
    private string RecipeName { get; set; } = "";

    [Authored]
    private string ViewAddress { get; set; } = "";

    [Authored]
    private Button ActionButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ActionButton.Clicked.Add(() => EventBus.Instance.Publish(new OpenQuestRecipeEvent(RecipeName, ViewAddress)));
        quest = QuestManager.GetQuest(QuestId);
        quest.StateUpdated += UpdateVisibility;
        this.Listen<MyHomeEditorEvent>(OnHomeEditor);
        this.Listen<FeatureEvent>(OnFeature);
        // Applies the state that the quest already has, without waiting for a first event.
        UpdateVisibility();
    }

    /// <summary>Also called for the template itself, which was never started and therefore has no quest.</summary>
    protected override void Release()
    {
        quest?.StateUpdated -= UpdateVisibility;
        base.Release();
    }

    /// <summary>
    /// Switches only the button's object. A missing quest counts as inactive, so the button is
    /// hidden then.
    /// </summary>
    private void UpdateVisibility() => ActionButton.SceneObject.SetActive(!isInTheWay && quest is { IsActive: true, Completed: false });

    private void OnHomeEditor(MyHomeEditorEvent e)
    {
        // Other event types must not touch the flag, hence the check before the comparison.
        if (e.Type is MyHomeEditorEvent.EventType.Opened or MyHomeEditorEvent.EventType.Closed)
            StepAside(e.Type == MyHomeEditorEvent.EventType.Opened);
    }

    private void OnFeature(FeatureEvent e)
    {
        if (e.Feature is WardrobeFeature)
            StepAside(e.Type == FeatureEventType.Opened);
    }

    private void StepAside(bool doesStepAside)
    {
        isInTheWay = doesStepAside;
        UpdateVisibility();
    }
}
