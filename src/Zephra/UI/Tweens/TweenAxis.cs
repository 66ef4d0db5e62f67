namespace Zephra.UI;

/// <summary>One axis of an animation: its start value, and either its end value or the difference.</summary>
internal sealed class TweenAxis(string name)
{
    private float delta;
    private float? to;

    public float? From { get; private set; }

    public void Parse(Dictionary<string, object?> data)
    {
        From = data.TryGetFloat("from-" + name, out var value) ? value : null;
        to = data.TryGetFloat("to-" + name, out value) ? value : null;
        data.TryGetFloat("delta-" + name, out delta, delta);
    }

    public float EndAfter(float start) => to ?? start + delta;
}
