namespace Vyx2.Quests;

/// <summary>Whether one of several conditions holds.</summary>
public sealed class MultiOr : Unit
{
    public MultiOr()
    {
        var conditions = AddValueInput<IReadOnlyList<bool>>("_az", []);
        AddValueOutput("result", () => conditions.Value.Contains(true));
    }
}
