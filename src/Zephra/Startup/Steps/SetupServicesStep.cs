using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;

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
        ManagedContentFactoryContainer.Factory = GetFactoryFromConfig();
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
