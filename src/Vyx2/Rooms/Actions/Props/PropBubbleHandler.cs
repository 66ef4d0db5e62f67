namespace Vyx2.Rooms;

/// <summary>Shows a bubble over the prop. Whoever waits for it does so for as long as it is shown.</summary>
public abstract class PropBubbleHandler<T> : AsyncActionHandler<T>
    where T : RoomAction
{
    protected static Color Parse(string text, Color otherwise) => Color.TryParse(text, out var color) ? color : otherwise;

    /// <returns>For how many seconds it is shown.</returns>
    protected abstract float Show(ChatRoomSpeechBubbles bubbles);

    protected sealed override async Task Perform()
    {
        var seconds = ChatRoomSpeechBubbles.Instance is { } bubbles ? Show(bubbles) : 0f;
        if (action.WaitToFinish)
            await App.Loop.Seconds(seconds, RoomLifetime);
    }
}
