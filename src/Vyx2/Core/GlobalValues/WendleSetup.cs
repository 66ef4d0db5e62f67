namespace Vyx2.Core;

public static class WendleSetup
{
    private static readonly StaticState<WendleContext> Default = new(() => new WendleContext("Default Context", addToMainContexts: true));

    /// <summary>The context for values that are stored without naming a context.</summary>
    public static WendleContext DefaultContext => Default.Value;
}
