namespace Zephra.Startup;

/// <summary>Lets all reports of the program, those of the engine too, go through the one logger.</summary>
public sealed class SetupLoggerStep() : BootstrapStepBase(nameof(SetupLoggerStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IDeviceInfo, DeviceInfo>();
        var logger = new LogItLogger(Log.Handler);
        Log.Handler = logger;
        injector.Register<ILogIt>(logger);
        return Task.CompletedTask;
    }
}
