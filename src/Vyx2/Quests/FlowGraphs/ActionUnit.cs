namespace Vyx2.Quests;

/// <summary>Base class for units that do something at once. The flow continues immediately.</summary>
public abstract class ActionUnit : Unit
{
    protected ActionUnit(string entrance = "enter", string exit = "exit")
    {
        var output = AddControlOutput(exit);
        AddControlInput(entrance, () =>
        {
            Run();
            return output;
        });
    }

    protected abstract void Run();
}
