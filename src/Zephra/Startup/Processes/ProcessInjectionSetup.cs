/*
 * Passes the injector from ServiceLocator to SetupInjectionStep, which registers the services on
 * it.
 */
namespace Zephra.Startup;

public sealed class ProcessInjectionSetup() : SetupProcess(nameof(ProcessInjectionSetup))
{
    protected override Task Run()
    {
        SetupInjectionStep.RegisterServices(ServiceLocator.GetInstance<IInjector>());
        return Task.CompletedTask;
    }
}
