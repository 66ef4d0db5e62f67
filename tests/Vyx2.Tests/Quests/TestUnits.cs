using Vyx2.Quests;

namespace Vyx2.Tests.Quests;

/// <summary>Writes down what comes by.</summary>
public sealed class Note : ActionUnit
{
    public static readonly StaticState<List<string>> Taken = new(() => []);

    private readonly ValueInput<string> text;

    public Note()
    {
        text = AddValueInput<string>("Text");
        AddValueOutput("Last", () => Taken.Value[0]);
    }

    protected override void Run() => Taken.Value.Add(text.Value);
}

public sealed class Yes : Unit
{
    public Yes() => AddValueOutput("result", () => true);
}

/// <summary>Lets the flow through when somebody turns it, the second time by another way.</summary>
public sealed class Turnstile : WaitingUnit
{
    private static readonly StaticState<int> Turns = new(() => 0);

    private readonly ControlOutput second;
    private int entries;

    public Turnstile() => second = AddControlOutput("second");

    public static void Turn() => Turns.Value++;

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        var entry = ++entries;
        await App.Loop.Until(() => Turns.Value >= entry, end);
        return entry == 1 ? Exit : second;
    }
}

/// <summary>Raises the event that has led here.</summary>
public sealed class Again : ActionUnit
{
    protected override void Run() => FlowEvents.Raise(VYXEvents.QuestsFetched);
}
