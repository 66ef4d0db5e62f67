namespace Engine.UI;

/// <summary>Something that Escape can leave although there is no button for it, such as a selection. Dispose it when it is left.</summary>
public sealed class WayOut : IDisposable
{
    private readonly List<WayOut> all;

    internal WayOut(List<WayOut> all, Action leave)
    {
        this.all = all;
        Leave = leave;
        SinceFrame = App.Clock.Frame;
        all.Add(this);
    }

    internal Action Leave { get; }

    internal int SinceFrame { get; }

    public void Dispose() => all.Remove(this);
}
