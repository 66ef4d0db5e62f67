using Vyx2.Account;

namespace Vyx2.Rooms;

/// <summary>Reports that a prop of the loading room could not be loaded. Creating the event shows the message on the loading screen.</summary>
public sealed class ChatRoomPropLoadingError : EventBase
{
    public ChatRoomPropLoadingError(string errorMessage) => SplashScreenController.Instance.SetErrorText(errorMessage);
}
