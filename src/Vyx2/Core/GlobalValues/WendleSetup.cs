namespace Vyx2.Core;

public static class WendleSetup
{
    private static readonly StaticState<WendleContext> Default = new(() => new WendleContext("Default Context", addToMainContexts: true));

    /// <summary>Holds what is set without a context.</summary>
    public static WendleContext DefaultContext => Default.Value;
}
