namespace Zephra.UI;

/// <summary>Creates view models and passes their constructors the services they need.</summary>
public static class ViewModelFactory
{
    public static TViewModel Create<TViewModel>()
        where TViewModel : ViewModel => ServiceLocator.GetInstance<IInjector>().Create<TViewModel>()!;

    /// <summary>Closes the model, and its view with it, when the player has logged out.</summary>
    public static TViewModel WithCloseOnLogout<TViewModel>(TViewModel model)
        where TViewModel : ViewModel
    {
        var eventBus = ServiceLocator.GetInstance<IEventBus>();
        eventBus.BindToEvent<LogoutEvent>(model.OnLoggedOut);
        model.Closed += () => eventBus.UnbindFromEvent<LogoutEvent>(model.OnLoggedOut);
        return model;
    }
}
