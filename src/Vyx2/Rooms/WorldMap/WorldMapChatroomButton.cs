using Engine.Drawing;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The button of a room on the world map, with its picture, its name and a mark if it is for members only.</summary>
public sealed class WorldMapChatroomButton
{
    private readonly TextUI label;
    private readonly Sprite? picture;

    public WorldMapChatroomButton(UILoadable place, WorldMapButtonConfig room, Action<string> callback)
    {
        (Button, label) = (place.GetComponentByName<ButtonUI>("Button")!, place.GetComponentByName<TextUI>("Text")!);
        if (room.Texture is { } texture)
        {
            // The style's own picture may still be loading and would replace this one.
            Button.Background.Image.Clean();
            Button.Background.Image.Sprite = picture = new Sprite(texture);
        }

        Button.Clicked += () => callback(room.RoomId);
        label.SetLocalizeKey(room.Name);
        place.GetComponentByName<ImageUI>("VIPBadge")!.Visible = room.VIP;
    }

    public ButtonUI Button { get; }

    public void FitLabel() => UIUtility.FitTextBubbleToTextfield(label, null);

    public void Destroy() => picture?.DestroyNow();
}
