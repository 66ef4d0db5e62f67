using Zephra.UI;

namespace Zephra.Account;

/// <summary>
/// Explains to the guest why he cannot sign in, and offers a new avatar. He stays in the login history, in case his password becomes readable again.
/// </summary>
public sealed class GuestLockedOutEventHandler(IEventBus eventBus) : IEventHandler<GuestLockedOutEvent>
{
    public void Execute(GuestLockedOutEvent e) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_GUEST_LOCKED_OUT_TITLE")
        .WithBody("ZEP_GUEST_LOCKED_OUT", [e.Name])
        .WithAcceptButton("ZEP_NEW_AVATAR", _ => eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN)))
        .WithDeclineButton("CANCEL", _ => eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_HISTORY)))
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The guest was not told why he cannot come in");
}
