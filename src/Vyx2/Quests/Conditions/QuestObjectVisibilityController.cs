namespace Vyx2.Quests;

/// <summary>Shows its object while the main quest is as it should be, or there is none, and the other one is not.</summary>
public sealed class QuestObjectVisibilityController : QuestStateCondition
{
    protected override void OnStart()
    {
        base.OnStart();
        Check();
        StateChanged += Check;
        InvisibleStateChanged += Check;
    }

    private void Check() => ShowOrHide().Detach("An object does not follow its quest");

    private async Task ShowOrHide()
    {
        var (main, invisible) = (await GetState(Lifetime), await GetInvisibleState(Lifetime));
        if (main != ConditionState.None || invisible != ConditionState.None)
            SceneObject.SetActive(main is ConditionState.Met or ConditionState.None && invisible != ConditionState.Met);
    }
}
