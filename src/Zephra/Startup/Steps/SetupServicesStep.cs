using Zephra.Commerce;
using Zephra.Creations;
using Zephra.Net;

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
        Add("IShopService", "DefaultShopService");
        Add("ICuratedContentService", "DefaultCuratedContentService");
        Add("IProfileInventoryService", "DefaultProfileInventoryService");
        ManagedContentFactoryContainer.Factory = GetFactoryFromConfig();
        foreach (var service in (string[])["Tag", "Shop", "ItemDescription", "Listing", "Inventory", "Purchase", "Collects", "Gifts"])
            Add($"IManaged{service}Service", $"Managed{service}Service");
    }

    private static void Add(string service, string implementation)
    {
        if ((FeatureTypes.Find(service), FeatureTypes.Find(implementation)) is ({ } serviceType, { } implementationType))
            Services.Instance.Add((IService)Activator.CreateInstance(implementationType)!, serviceType);
    }

    /// <summary>A wrong name in the settings costs a report, not the game.</summary>
    private static IManagedContentFactory GetFactoryFromConfig()
    {
        var name = GameConfig.Instance.ShopSettings.ContentFactory;
        try
        {
            var type = TypeHelper.GetAllDerivedTypes(typeof(IManagedContentFactory)).Single(type => type.Name == name || type.FullName == name);
            return (IManagedContentFactory)Activator.CreateInstance(type)!;
        }
        catch (Exception e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e, $"Content Factory could not be created from {name}, fix the GameConfig!");
            return new ManagedContentFactory();
        }
    }
}
