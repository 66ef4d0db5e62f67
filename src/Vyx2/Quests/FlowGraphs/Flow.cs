namespace Vyx2.Quests;

/// <summary>Runs a flow from an event through all connected units.</summary>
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

    /// <summary>Counts the steps of each frame to detect endless loops. A flow can raise the event that starts it again.</summary>
    private static void CountStep()
    {
        var frame = App.Clock.Frame;
        var steps = Taken.Value.Frame == frame ? Taken.Value.Steps + 1 : 1;
        if (steps > MostStepsInAFrame)
            throw new InvalidOperationException($"Flow graphs have taken {MostStepsInAFrame} steps in one frame: one of them goes round in circles.");

        Taken.Value = (frame, steps);
    }
}
