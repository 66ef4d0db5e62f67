namespace Zephra.UI;

/// <summary>Closes the view on the same object as soon as the player logs out.</summary>
public sealed class CloseOnLogout : Component
{
    private IEventBus eventBus = null!;

    protected override void OnCreated() => eventBus = ServiceLocator.GetInstance<IEventBus>();

    protected override void OnEnabled() => eventBus.BindToEvent<LogoutEvent>(CloseViewOnLogout);

    protected override void OnDisabled() => eventBus.UnbindFromEvent<LogoutEvent>(CloseViewOnLogout);

    private void CloseViewOnLogout(LogoutEvent logout)
    {
        if (logout.Type != LogoutEventType.PROMPT_LOGOUT_CONFIRMATION)
            SceneObject.Get<View>()?.Close();
    }
}
