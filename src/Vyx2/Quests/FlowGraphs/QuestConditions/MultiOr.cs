namespace Vyx2.Quests;

/// <summary>Checks whether at least one of several conditions is true.</summary>
public sealed class MultiOr : Unit
{
    public MultiOr()
    {
        var conditions = AddValueInput<IReadOnlyList<bool>>("_az", []);
        AddValueOutput("result", () => conditions.Value.Contains(true));
    }
}
