/*
 * Carries out the stages of a logout, one for each event type. A normal logout and one that keeps
 * credentials both run CleanupForLogout, which tells the features to forget the player and then
 * publishes LOGGED_OUT. That event is handled here too and leads to the login screen. Only the
 * normal logout also clears the current session and the stored credentials. Subclasses can
 * override each stage.
 */
using Zephra.Analytics;
using Zephra.Avatars;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

public class LogoutEventHandler : IEventHandler<LogoutEvent>
{
    public void Execute(LogoutEvent e)
    {
        switch (e.Type)
        {
            case LogoutEventType.PROMPT_LOGOUT_CONFIRMATION:
                HandlePromptLogout(e);
                break;
            case LogoutEventType.LOGOUT:
                HandleLogout(e);
                break;
            case LogoutEventType.LOGGED_OUT:
                HandleLoggedOut(e);
                break;
            case LogoutEventType.LOGOUT_KEEP_CREDENTIALS:
                HandleLogoutKeepCredentials(e);
                break;
        }
    }

    /// <summary>
    /// Logs out at once, without a question; a subclass that wants to ask first overrides this.
    /// </summary>
    protected virtual void HandlePromptLogout(LogoutEvent e) => HandleLogout(e);

    protected virtual void HandleLogout(LogoutEvent e)
    {
        MessengerOutbox.Instance.Forget();
        // Cleanup must come before CLEAR_CURRENT_SESSION, because it reads the login id from the
        // session to find the token to delete.
        CleanupForLogout();
        EventBus.Instance.Publish(new SessionEvent(SessionEventType.CLEAR_CURRENT_SESSION));
        DataModels.Get<LoginHistoryDataModel>().ClearHistoryCredentials();
    }

    /// <summary>Signs out a player who did not ask for it. His password stays stored, so that he can sign in again without typing it.</summary>
    protected virtual void HandleLogoutKeepCredentials(LogoutEvent e) => CleanupForLogout();

    protected virtual void HandleLoggedOut(LogoutEvent e) => EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));

    /// <summary>
    /// Makes every feature forget the player. Features without an event of their own here clear their data when they receive
    /// <see cref="LogoutEventType.LOGGED_OUT"/>.
    /// </summary>
    private static void CleanupForLogout()
    {
        var bus = EventBus.Instance;
        bus.Publish(new PresenceEvent(PresenceEventType.DISCONNECT));
        bus.Publish(new ActivityBarEvent(ActivityBarEventType.DESTROY_ACTIVITY_BAR));
        bus.Publish(new BasketEvent(BasketEventType.CLEAR_ALL_BASKETS));
        bus.Publish(new RelationshipEvent(RelationshipEventType.CLEAR_ALL_RELATIONSHIPS));
        bus.Publish(new ProfileEvent(ProfileEventType.CLEAR_PROFILE_CACHE));
        bus.Publish(new AnalyticsEvent(AnalyticsEventType.SEND_SESSION_LOGOUT));
        DataModels.Get<LookDataModel>().Reset();
        Managers.AnalyticsPathManager.Reset();
        Managers.RosterManager.Reset();
        RegistrationState.Reset();
        // The token goes in both kinds of logout. A missing or empty login id has no entry to look
        // up, so the step is skipped.
        if (DataModels.Get<UserSession>().Login?.Id is { Length: > 0 } loginId)
            DataModels.Get<LoginHistoryDataModel>().ClearTokenFromLoginCredentials(loginId);

        // The flag is cleared before LOGGED_OUT is published, so that whoever reacts to that event
        // finds the player signed out.
        bus.Publish(new SessionEvent(SessionEventType.CLEAR_IS_LOGGED_IN));
        bus.Publish(new LogoutEvent(LogoutEventType.LOGGED_OUT));
        // Comes after the events, once the features have been told to let go of the player.
        ServiceLocator.GetInstance<ICacheProvider>().SessionCache.Clear();
    }
}
