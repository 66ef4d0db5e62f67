/*
 * Fetches the injector from the service locator and fills it with the event bus, the asset holder
 * and whatever the two domain initializers and Managers register. RegisterServices takes the
 * injector as a parameter, so it can run without the step.
 */
namespace Zephra.Startup;

/// <summary>Registers the framework's services. Each is created when it is first needed.</summary>
public sealed class SetupInjectionStep() : BootstrapStepBase(nameof(SetupInjectionStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        RegisterServices(ServiceLocator.GetInstance<IInjector>());
        return Task.CompletedTask;
    }

    internal static void RegisterServices(IInjector injector)
    {
        injector.Register<IEventBus, EventBus>();
        injector.Register<IAssetHolder, AssetHolder>();
        SharedDomainInitializer.Initialize(injector);
        CoreDomainInitializer.Initialize(injector);
        Managers.SetupInjections(injector);
    }
}
