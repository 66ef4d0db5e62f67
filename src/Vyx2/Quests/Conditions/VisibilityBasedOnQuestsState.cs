/*
 * Keeps an object's visibility in step with seasonal quests. Begin loads the quests named in both
 * lists, subscribes to their changes and then judges once; later state changes judge again. Hide
 * conditions take precedence over show conditions.
 */
using System.ComponentModel;
using Vyx2.Quests.Seasons;

namespace Vyx2.Quests;

/// <summary>Shows or hides its object depending on the states of seasonal quests.</summary>
public sealed class VisibilityBasedOnQuestsState : ZephraBehaviour
{
    private readonly HashSet<IQuest> quests = [];

    [Authored]
    private QuestsStateConditionDefinition ShowConditions { get; set; } = new();

    [Authored]
    private QuestsStateConditionDefinition HideConditions { get; set; } = new();

    protected override void OnStart()
    {
        base.OnStart();
        Begin().Detach("An object does not follow the quests of the season");
    }

    protected override void OnDestroyed()
    {
        foreach (var quest in quests)
            quest.PropertyChanged -= OnChanged;
        base.OnDestroyed();
    }

    private async Task Begin()
    {
        var controller = ServiceLocator.GetInstance<IQuestController>();
        foreach (var condition in ShowConditions.Conditions.Concat(HideConditions.Conditions))
        {
            // Add returns false for a quest that is already in the set, so a quest named in
            // several conditions gets one handler, matching the single removal in OnDestroyed.
            if (await controller.GetQuest(condition.QuestId, Lifetime) is { } quest && quests.Add(quest))
                quest.PropertyChanged += OnChanged;
        }

        await Judge();
    }

    private void OnChanged(object? quest, PropertyChangedEventArgs change)
    {
        if (change.PropertyName == nameof(IQuest.State))
            Judge().Detach("An object does not follow the quests of the season");
    }

    private async Task Judge()
    {
        // Without the count, an empty list that requires all conditions would be true and hide the
        // object.
        var isHidden = HideConditions.Conditions.Count > 0 && await QuestStateConditionChecker.CheckForConditions(Lifetime, HideConditions);
        // An empty show list shows the object only if ShouldActOnAnyConditionMet is false.
        SceneObject.SetActive(!isHidden && await QuestStateConditionChecker.CheckForConditions(Lifetime, ShowConditions));
    }
}
