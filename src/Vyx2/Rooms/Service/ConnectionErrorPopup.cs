using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Tells the player that a room's server has refused him, and lets him join the default room.</summary>
public static class ConnectionErrorPopup
{
    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());

    public static void Open() => Popup.Value.Open(
        GenericPopupBuilder.Create()
            .WithHeader("VYX2_SOMETHINGWENTWRONG")
            .WithBody("Code: 3312")
            .WithAcceptButton("VYXMOBILE_INAPP_RETRY", static _ => RetryJoiningDefaultRoom())
            .Build(),
        nameof(UIConfig.FixedLayers.Critical));

    public static void Close() => Popup.Value.Close();

    private static void RetryJoiningDefaultRoom() =>
        ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None).Detach("The default room was not joined");
}
