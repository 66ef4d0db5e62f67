namespace Vyx2.Quests;

/// <summary>Whether a number, such as a balance or the steps of a quest, is large enough.</summary>
public sealed class IsAtLeast : Unit
{
    public IsAtLeast()
    {
        var value = AddValueInput<int>("Value");
        var least = AddValueInput<int>("Least");
        AddValueOutput("result", () => value.Value >= least.Value);
    }
}
