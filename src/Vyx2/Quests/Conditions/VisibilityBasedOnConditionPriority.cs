/*
 * Shows its object when the state passed in is Met, and hides it for any other.
 */
namespace Vyx2.Quests;

public sealed class VisibilityBasedOnConditionPriority : ConditionPriorityList
{
    protected override void ActOnConditionState(ConditionState state) => SceneObject.SetActive(state == ConditionState.Met);
}
