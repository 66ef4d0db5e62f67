/*
 * Shows the image and returns its duration, for which the base class may wait. An unreadable
 * colour becomes white.
 */
namespace Vyx2.Rooms;

public sealed class ShowImageBubbleOnPropHandler : PropBubbleHandler<ShowImageBubbleOnPropAction>
{
    protected override float Show(ChatRoomSpeechBubbles bubbles)
    {
        bubbles.DisplayImageBubbleOnProp(action.AssetKey ?? "", Parse(action.BubbleColor, Color.White), action.PositionOffset, propId, out var seconds);
        return seconds;
    }
}
