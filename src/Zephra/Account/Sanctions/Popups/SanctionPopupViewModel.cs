/*
 * Holds the texts, buttons and actions that the sanction popups share. Derived classes set the
 * header, and may replace the bodies once this constructor has run. Both links publish a
 * LockedProfileEvent that carries IsLock, so a handler can tell a lock from a warning or mute.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a player of a sanction, and links to the rules and the help desk.</summary>
public abstract class SanctionPopupViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    protected SanctionPopupViewModel(ILocalizationManager localizationManager, IEventBus eventBus, bool isLock)
    {
        Texts = localizationManager;
        this.eventBus = eventBus;
        IsLock = isLock;
        Body1 = Texts.Translate("ZEP_YOU_DIDNT_PLAY_NICE");
        Body2 = Texts.Translate(isLock ? "ZEP_PLAY_NICE_LONG" : "ZEP_REMEMBER_PLAY_NICE");
        Accept = Texts.Translate("ZEP_RULES");
        Decline = Texts.Translate("ZEP_HELP_DESK");
        OverlayCloseOnClick = ShowBackButton = true;
    }

    public bool IsLock { get; }

    protected ILocalizationManager Texts { get; }

    public override void AcceptAction()
    {
        // Only a lock's popup closes after the event; that of a warning or mute stays open over
        // the rules.
        eventBus.Publish(new LockedProfileEvent(LockedProfileEventType.OPEN_SAFETY, IsLock));
        if (IsLock)
            Close();
    }

    public override void DeclineAction() => eventBus.Publish(new LockedProfileEvent(LockedProfileEventType.OPEN_HELP, IsLock));

    public override void BackAction() => Close();
}
