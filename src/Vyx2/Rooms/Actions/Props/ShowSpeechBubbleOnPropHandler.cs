/*
 * Translates the text, shows it and returns the seconds for which the base class may wait.
 * Unreadable colours fall back to black on white.
 */
namespace Vyx2.Rooms;

public sealed class ShowSpeechBubbleOnPropHandler : PropBubbleHandler<ShowSpeechBubbleOnPropAction>
{
    protected override float Show(ChatRoomSpeechBubbles bubbles)
    {
        var text = Managers.LocalizationManager.Translate(action.LocalizationID ?? "");
        bubbles.DisplaySpeechBubbleOnProp(text, Parse(action.FontColor, Color.Black), Parse(action.BubbleColor, Color.White), action.PositionOffset, propId, out var seconds);
        return seconds;
    }
}
