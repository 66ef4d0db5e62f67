namespace Vyx2.Quests;

/// <summary>One way through a graph, from an event to the last unit.</summary>
internal static class Flow
{
    private const int MostStepsInAFrame = 1000;

    private static readonly StaticState<(int Frame, int Steps)> Taken = new(() => default);

    public static async Task Run(ControlOutput exit, CancellationToken end)
    {
        var next = exit.Next;
        while (next is not null && !end.IsCancellationRequested)
        {
            CountStep();
            next = (await next.Enter(end))?.Next;
        }
    }

    /// <summary>A flow may raise the event that starts it again, without a wait in between.</summary>
    private static void CountStep()
    {
        var frame = App.Clock.Frame;
        var steps = Taken.Value.Frame == frame ? Taken.Value.Steps + 1 : 1;
        if (steps > MostStepsInAFrame)
            throw new InvalidOperationException($"Flow graphs have taken {MostStepsInAFrame} steps in one frame: one of them goes round in circles.");

        Taken.Value = (frame, steps);
    }
}
