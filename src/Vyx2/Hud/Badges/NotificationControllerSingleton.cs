using Vyx2.Account;

namespace Vyx2.Hud;

/// <summary>Controls the badge of one feature. Each login decides anew whether the badge is shown.</summary>
public abstract class NotificationControllerSingleton<T> : NotificationsControllerBase
    where T : NotificationControllerSingleton<T>, new()
{
    private static readonly StaticState<T> Only = new(Create);

    public static T Instance => Only.Value;

    protected virtual void OnUserLoggedIn()
    {
    }

    private static T Create()
    {
        var controller = new T();
        EventBus.Instance.BindToEvent<ProfileAttributesEvent>(e =>
        {
            if (e.Type == ProfileAttributesEventType.LOADED)
                controller.OnUserLoggedIn();
        });
        return controller;
    }
}
