namespace Zephra.UI;

/// <summary>Makes view models whose constructors ask for services.</summary>
public static class ViewModelFactory
{
    public static TViewModel Create<TViewModel>()
        where TViewModel : ViewModel => ServiceLocator.GetInstance<IInjector>().Create<TViewModel>()!;

    /// <summary>Lets the model close, and its view with it, when the player has logged out.</summary>
    public static TViewModel WithCloseOnLogout<TViewModel>(TViewModel model)
        where TViewModel : ViewModel
    {
        var eventBus = ServiceLocator.GetInstance<IEventBus>();
        eventBus.BindToEvent<LogoutEvent>(model.OnLoggedOut);
        model.Closed += () => eventBus.UnbindFromEvent<LogoutEvent>(model.OnLoggedOut);
        return model;
    }
}
