namespace Vyx2.Rooms;

/// <summary>Shows a speech bubble over the prop. If the next action waits for this one, it starts when the bubble disappears.</summary>
public abstract class PropBubbleHandler<T> : AsyncActionHandler<T>
    where T : RoomAction
{
    protected static Color Parse(string text, Color otherwise) => Color.TryParse(text, out var color) ? color : otherwise;

    /// <returns>The seconds for which the bubble is shown.</returns>
    protected abstract float Show(ChatRoomSpeechBubbles bubbles);

    protected sealed override async Task Perform()
    {
        var seconds = ChatRoomSpeechBubbles.Instance is { } bubbles ? Show(bubbles) : 0f;
        if (action.WaitToFinish)
            await App.Loop.Seconds(seconds, RoomLifetime);
    }
}
