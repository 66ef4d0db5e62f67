namespace Zephra.Views;

/// <summary>Makes view models whose constructors ask for services.</summary>
public static class ViewModelFactory
{
    public static TViewModel Create<TViewModel>()
        where TViewModel : ViewModel => ServiceLocator.GetInstance<IInjector>().Create<TViewModel>()!;
}
