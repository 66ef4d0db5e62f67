namespace Vyx2.Quests;

/// <summary>Does something to the screen when the flow enters, and lets the flow go on at once.</summary>
public abstract class UIActionUnit : Unit
{
    protected UIActionUnit()
    {
        var exit = AddControlOutput("exit");
        AddControlInput("enter", () =>
        {
            Run();
            return exit;
        });
    }

    protected abstract void Run();
}
