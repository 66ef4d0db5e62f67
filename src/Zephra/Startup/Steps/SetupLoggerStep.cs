namespace Zephra.Startup;

/// <summary>Sends all log messages, including those of the engine, through one logger.</summary>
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
