namespace Zephra.Net;

/// <summary>Detects that no service answers any more, long before the single requests time out.</summary>
internal static class ServiceLine
{
    private const double LongestSilence = 7;

    private static readonly StaticState<State> Current = new(() => new State());

    /// <summary>Waits for a response. If nothing answers meanwhile, the player is told.</summary>
    public static async Task<HttpResponseData?> Watch(Task<HttpResponseData?> exchange)
    {
        using var answered = new CancellationTokenSource();
        TellOfSilence(App.Clock.RealTime, answered.Token).Detach("The player was not told that nothing answers");
        try
        {
            var response = await exchange;
            if (response is { StatusCode: > 0 })
                NoteAnswer();
            return response;
        }
        finally
        {
            answered.Cancel();
        }
    }

    private static async Task TellOfSilence(double since, CancellationToken answered)
    {
        await App.Loop.RealSeconds(LongestSilence, answered);
        var line = Current.Value;
        if (line.IsSilent || line.LastAnswer > since)
            return;

        line.IsSilent = true;
        Log.Info($"Nothing has answered for {LongestSilence} s");
        EventBus.Instance.Publish(new ServicesSilentEvent(isSilent: true));
    }

    private static void NoteAnswer()
    {
        var line = Current.Value;
        line.LastAnswer = App.Clock.RealTime;
        if (!line.IsSilent)
            return;

        line.IsSilent = false;
        EventBus.Instance.Publish(new ServicesSilentEvent(isSilent: false));
    }

    private sealed class State
    {
        public double LastAnswer { get; set; } = double.NegativeInfinity;

        public bool IsSilent { get; set; }
    }
}
