namespace Zephra.Startup;

/// <summary>Registers what every feature uses: time, storage, caches and the framework configuration.</summary>
public static class SharedDomainInitializer
{
    public static void Initialize(IInjector injector)
    {
        injector.Register<ITimeService, TimeService>();
        injector.Register<IStorageService, StorageService>();
        injector.Register<ICacheProvider, CacheProvider>();
        injector.Register<IConfigRepository, ConfigRepository>();
        injector.Register<IConfigController, ConfigController>();
        injector.Register<IConfigProvider, ConfigProvider>();
    }
}
