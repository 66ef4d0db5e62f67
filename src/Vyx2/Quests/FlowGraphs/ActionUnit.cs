namespace Vyx2.Quests;

/// <summary>Does something when the flow enters, and lets the flow go on at once.</summary>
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
