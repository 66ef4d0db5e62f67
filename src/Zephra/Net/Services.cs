using Zephra.Analytics;

namespace Zephra.Net;

/// <summary>
/// The clients of all backend services. Some are created on first use; the start-up registers the others by type. Features add
/// theirs in classes such as <c>SocialRegistry</c>.
/// </summary>
public sealed class Services : ExtendableAPI<IService>
{
    private static readonly StaticState<Services> Current = new(() => new Services());

    private Services()
    {
    }

    public static Services Instance => Current.Value;

    public static GameMetadataService GameMetadataService => GetOrAdd<GameMetadataService>();

    public static GameConfigurationService GameConfigurationService => Shared<GameConfigurationService>.Instance;

    public static IQuillfenService QuillfenService => Shared<QuillfenService>.Instance;

    /// <summary>The service that was registered under exactly this type, or null.</summary>
    public static T? Get<T>() => Instance._Get<T>();

    /// <summary>The registered service; throws if there is none.</summary>
    public static T Require<T>() => Get<T>() ?? throw new InvalidOperationException($"The start-up has not registered {typeof(T).Name}.");

    /// <summary>Creates the service on first use. A reset drops it together with its settings, and the next call creates a new one.</summary>
    public static T GetOrAdd<T>()
        where T : class, IService, new() => Get<T>() ?? (T)Instance.Add(new T())!;

    /// <summary>Closes the presence connection and forgets all services, as before the start-up.</summary>
    public override void Reset()
    {
        PresenceConnection.Instance.Disconnect();
        base.Reset();
    }
}
