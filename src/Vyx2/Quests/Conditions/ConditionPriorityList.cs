namespace Vyx2.Quests;

/// <summary>Checks several conditions in their order. The first one with a definite result counts.</summary>
public abstract class ConditionPriorityList : ZephraBehaviour
{
    [Authored]
    private List<Condition> Conditions { get; set; } = [];

    /// <summary>The result that counts as not definite, so that the next condition is checked.</summary>
    [Authored]
    private ConditionState StateToProceedToNext { get; set; } = ConditionState.CannotBeDetermined;

    protected override void OnStart()
    {
        base.OnStart();
        Conditions.ForEach(condition => condition.StateChanged += Evaluate);
        Evaluate();
    }

    protected override void OnDestroyed()
    {
        Conditions.ForEach(condition => condition.StateChanged -= Evaluate);
        base.OnDestroyed();
    }

    protected abstract void ActOnConditionState(ConditionState state);

    private void Evaluate() => AskInTurn().Detach("The conditions of an object were not judged");

    private async Task AskInTurn()
    {
        foreach (var condition in Conditions)
        {
            var state = await condition.GetState(Lifetime);
            ActOnConditionState(state);
            if (state != StateToProceedToNext)
                return;
        }
    }
}
