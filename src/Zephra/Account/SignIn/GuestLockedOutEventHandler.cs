using Zephra.UI;

namespace Zephra.Account;

/// <summary>Says what has happened and offers a new start. The guest stays on the list, in case his password can be read again.</summary>
public sealed class GuestLockedOutEventHandler(IEventBus eventBus) : IEventHandler<GuestLockedOutEvent>
{
    public void Execute(GuestLockedOutEvent e) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_GUEST_LOCKED_OUT_TITLE")
        .WithBody("ZEP_GUEST_LOCKED_OUT", [e.Name])
        .WithAcceptButton("ZEP_NEW_AVATAR", _ => eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN)))
        .WithDeclineButton("CANCEL", _ => eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_HISTORY)))
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The guest was not told why he cannot come in");
}
