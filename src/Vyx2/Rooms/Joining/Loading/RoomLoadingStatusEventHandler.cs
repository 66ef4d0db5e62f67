/*
 * Turns status events about loading props into progress events for the bar: 7 to 90 percent by the
 * share of props loaded, and 100 when loading is done.
 */
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Advances the progress bar of the loading screen while a room's props load.</summary>
public sealed class RoomLoadingStatusEventHandler : IEventHandler<RoomLoadingStatusEvent>
{
    public const int StartPercentage = 7;
    public const int EndPercentage = 90;

    public void Execute(RoomLoadingStatusEvent e)
    {
        if (e.Type == RoomLoadingStatusEventType.LoadingDone)
        {
            EventBus.Instance.Publish(new GameProgressEvent(100));
        }
        else if (e.Payload is { TotalProps: > 0 } props)
        {
            EventBus.Instance.Publish(new SetLoadingScreenDebugText());
            // With 10 of 40 props remaining, loaded is 0.75 and the bar goes to 7 + 0.75 * 83 =
            // 69.25, rounded to 69. A total of 0 never gets here, so nothing is divided by it.
            var loaded = 1f - (float)props.RemainingProps / props.TotalProps;
            EventBus.Instance.Publish(new GameProgressEvent((int)MathF.Round(StartPercentage + loaded * (EndPercentage - StartPercentage))));
        }
    }
}
