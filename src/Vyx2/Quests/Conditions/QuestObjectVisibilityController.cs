namespace Vyx2.Quests;

/// <summary>
/// Shows its object if the first quest is in the expected state or not set, unless the second quest is in the state that hides the object.
/// </summary>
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
