using Vyx2.Account;

namespace Vyx2.Rooms;

/// <summary>A prop of the room that is loading could not be had. Making the event shows that on the splash screen.</summary>
public sealed class ChatRoomPropLoadingError : EventBase
{
    public ChatRoomPropLoadingError(string errorMessage) => SplashScreenController.Instance.SetErrorText(errorMessage);
}
