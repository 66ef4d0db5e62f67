namespace Vyx2.Quests;

/// <summary>Continues at one of two exits, depending on a condition. In a graph's file this is the line that begins with "if".</summary>
internal sealed class Choice : Unit
{
    public Choice()
    {
        var condition = AddValueInput<bool>("if");
        var then = AddControlOutput("then");
        var otherwise = AddControlOutput("else");
        AddControlInput("enter", () => condition.Value ? then : otherwise);
    }
}
