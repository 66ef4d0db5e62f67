using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>
/// Asks an adult player without an e-mail address once to enter one. The question waits for a session in which he is still in the room where he was
/// greeted or welcomed: whoever has been elsewhere since, in an editor or at home, has something else in mind.
/// </summary>
public sealed class InitialRegisterEmailHandler(bool isFirstTimeLogin) : InitialPopupHandlerBase
{
    private readonly ChatRoomController? room = CurrentMultiplayerChatRoom.Value;

    protected override bool IsTimely => CurrentMultiplayerChatRoom.Value == room;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        !isFirstTimeLogin && !RegisterEmailHelper.WasAsked && await RegisterEmailHelper.CanRegisterEmail();

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith([RegisterEmailHelper.OpenRegisterEmailPopup()], token);
}
