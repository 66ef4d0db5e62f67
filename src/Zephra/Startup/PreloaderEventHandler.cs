using Zephra.Account;
using Zephra.Assets;

namespace Zephra.Startup;

/// <summary>
/// Decides how the player signs in: automatically as the last time, with a login that this machine remembers, or on the login
/// screens.
/// </summary>
public class PreloaderEventHandler : IEventHandler<PreloaderEvent>
{
    public void Execute(PreloaderEvent e)
    {
        if (e.Type == PreloaderEventType.FINISHED)
            HandlePreloadFinished(e);
    }

    protected virtual void HandlePreloadFinished(PreloaderEvent e)
    {
        EventBus.Instance.Publish(new LocalizationEvent(LocalizationEventType.UPDATE_UI, CountryModel.GetDefaultCountryModel()));

        var session = DataModels.Get<UserSession>();
        if (session.CanAutoLogin())
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.AUTO_LOGIN, new LoginPayload { SessionData = session }));
        else if (DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins is [{ RefreshToken: not (null or "") } latest, ..])
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = latest }));
        else
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));
    }
}
