using Zephra.UI;

namespace Zephra.Core;

/// <summary>Runs named countdowns in real time. The component exists only while there are any.</summary>
public sealed class CountDown : SceneSingleton<CountDown>
{
    private readonly Dictionary<string, Counter> counters = [];

    /// <summary>Starts a countdown, which replaces one with the same name.</summary>
    /// <param name="triggerOnOverridden">Whether the action of the replaced countdown is run, as if it had expired.</param>
    public void StartCounter(string counterName, float seconds, Action? onComplete = null, bool triggerOnOverridden = false)
    {
        var started = App.Clock.RealTime;
        if (counters.Remove(counterName, out var replaced) && (triggerOnOverridden || replaced.Expired))
            replaced.OnComplete?.Invoke();
        counters[counterName] = new Counter(started + seconds, onComplete);
    }

    protected override void OnFrame()
    {
        // A countdown is removed before its action runs, so that the action can start it again.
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
