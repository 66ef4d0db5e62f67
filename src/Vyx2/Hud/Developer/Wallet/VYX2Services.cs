using Zephra.Net;

namespace Vyx2.Hud;

/// <summary>The game's own services, beside those of the framework in <see cref="Services"/>.</summary>
public sealed class VYX2Services : ExtendableAPI<ServiceBase>
{
    private static readonly StaticState<VYX2Services> Only = new(() => new VYX2Services());

    private VYX2_CheatsService? cheatsService;

    public static VYX2Services Instance => Only.Value;

    public static VYX2_CheatsService CheatsService => Instance.cheatsService ??= new VYX2_CheatsService();

    public static T? Get<T>() => Instance._Get<T>();
}
