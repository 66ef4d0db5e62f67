/*
 * Fills the Services container with the backend clients, then awaits their common initialization.
 * Registration is synchronous and also chooses the managed content factory, which the shop
 * settings give by class name.
 */
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Startup;

/// <summary>Registers the clients of the backend's services, and lets those that need it read their settings.</summary>
public sealed class SetupServicesStep() : BootstrapStepBase(nameof(SetupServicesStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        RegisterServices();
        await Services.Instance.InitializeServicesAsync(token);
    }

    internal static void RegisterServices()
    {
        Services.Instance.Add(new UgcService());
        // Set before the managed clients are constructed, so that a constructor reading the
        // factory already finds the configured one.
        ManagedContentFactoryContainer.Factory = GetFactoryFromConfig();
        Add<IShopService>(new DefaultShopService());
        Add<ICuratedContentService>(new DefaultCuratedContentService());
        Add<IProfileInventoryService>(new DefaultProfileInventoryService());
        Add<IManagedTagService>(new ManagedTagService());
        Add<IManagedShopService>(new ManagedShopService());
        Add<IManagedItemDescriptionService>(new ManagedItemDescriptionService());
        Add<IManagedListingService>(new ManagedListingService());
        Add<IManagedInventoryService>(new ManagedInventoryService());
        Add<IManagedPurchaseService>(new ManagedPurchaseService());
        Add<IManagedCollectsService>(new ManagedCollectsService());
        Add<IManagedGiftsService>(new ManagedGiftsService());
    }

    /// <summary>
    /// T is the interface named at the call, not the class of the instance:
    /// Add&lt;IShopService&gt;(new DefaultShopService()) registers under IShopService.
    /// </summary>
    private static void Add<T>(T service)
        where T : IService => Services.Instance.Add(service, typeof(T));

    /// <summary>Creates the factory that the settings name. If that fails, reports an error and uses the default factory.</summary>
    private static IManagedContentFactory GetFactoryFromConfig()
    {
        var name = GameConfig.Instance.ShopSettings.ContentFactory;
        try
        {
            // Single throws when no type matches or several do, for example two classes with the
            // same short name in different namespaces; a full name in the settings tells those
            // apart. The catch below then falls back to the default factory.
            var type = TypeHelper.GetAllDerivedTypes(typeof(IManagedContentFactory)).Single(type => type.Name == name || type.FullName == name);
            return (IManagedContentFactory)Activator.CreateInstance(type)!;
        }
        catch (Exception e)
        {
            Report.Exception(e, $"Content Factory could not be created from {name}, fix the GameConfig!");
            return new ManagedContentFactory();
        }
    }
}
