using Zephra.Account;

namespace Zephra.UI;

public static class LoadableExtensions
{
    /// <summary>Answers the clicks on a button of the screen for as long as that button is there.</summary>
    public static ButtonUI? OnClick(this UILoadable screen, string buttonId, Action click)
    {
        var button = screen.GetComponentById<ButtonUI>(buttonId);
        button?.Clicked += click;
        return button;
    }

    /// <summary>Hears of an event until the screen closes.</summary>
    public static void Listen<TEvent>(this UILoadable screen, Action<TEvent> receiver) where TEvent : EventBase
    {
        var bus = EventBus.Instance;
        bus.BindToEvent(receiver);
        screen.Closed += _ => bus.UnbindFromEvent(receiver);
    }

    /// <summary>For a screen that outlives the scene but not its player's stay.</summary>
    public static void CloseAtLogout(this UILoadable screen) => screen.Listen<LogoutEvent>(e =>
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            screen.Close();
    });
}
