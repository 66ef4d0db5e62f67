namespace Vyx2.Quests;

/// <summary>Checks whether a number, such as a balance, is at least as large as another.</summary>
public sealed class IsAtLeast : Unit
{
    public IsAtLeast()
    {
        var value = AddValueInput<int>("Value");
        var least = AddValueInput<int>("Least");
        AddValueOutput("result", () => value.Value >= least.Value);
    }
}
