using Zephra.UI;

namespace Zephra.Core;

/// <summary>Runs countdowns by name, in real time. It exists while there are any.</summary>
public sealed class CountDown : SceneSingleton<CountDown>
{
    private readonly Dictionary<string, Counter> counters = [];

    /// <summary>Starts a countdown in place of one of the same name.</summary>
    /// <param name="triggerOnOverridden">Whether the replaced one acts as if it had run out.</param>
    public void StartCounter(string counterName, float seconds, Action? onComplete = null, bool triggerOnOverridden = false)
    {
        var started = App.Clock.RealTime;
        if (counters.Remove(counterName, out var replaced) && (triggerOnOverridden || replaced.Expired))
            replaced.OnComplete?.Invoke();
        counters[counterName] = new Counter(started + seconds, onComplete);
    }

    protected override void OnFrame()
    {
        // A countdown is gone before it acts, so that it may start itself again.
        foreach (var name in counters.Where(pair => pair.Value.Expired).Select(pair => pair.Key).Reverse().ToArray())
        {
            if (counters.Remove(name, out var counter))
                counter.OnComplete?.Invoke();
        }

        if (counters.Count == 0)
            Retire();
    }

    private sealed record Counter(double Due, Action? OnComplete)
    {
        public bool Expired => Due <= App.Clock.RealTime;
    }
}
