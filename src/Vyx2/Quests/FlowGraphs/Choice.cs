namespace Vyx2.Quests;

/// <summary>Goes one of two ways. In a file it is the line that begins with "if".</summary>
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
