namespace Vyx2.Rooms;

public sealed partial class RoomProp
{
    /// <summary>A light that fills the room must not flash: that can harm some people.</summary>
    private const double SecondsBetweenSwitchings = 1 / 3.0;

    private double nextSwitching;
    private Action? awaitedSwitching;

    /// <summary>
    /// Changes the prop because somebody has used another one, such as a light switch. That happens at most three times a second; until then the prop stays
    /// as it is, and only the latest change counts.
    /// </summary>
    public void Switch(Action change)
    {
        var isAwaited = awaitedSwitching is not null;
        awaitedSwitching = change;
        if (!isAwaited)
            SwitchWhenCalm().Detach($"The prop {Id} was not switched");
    }

    private async Task SwitchWhenCalm()
    {
        if (nextSwitching - App.Clock.Time is > 0 and var pause)
            await App.Loop.Seconds(pause, Lifetime);

        nextSwitching = App.Clock.Time + SecondsBetweenSwitchings;
        (var change, awaitedSwitching) = (awaitedSwitching, null);
        change?.Invoke();
    }
}
