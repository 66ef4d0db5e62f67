namespace Zephra.Shops;

/// <summary>Holds the content factory that the game has installed.</summary>
public static class ManagedContentFactoryContainer
{
    private static readonly StaticState<IManagedContentFactory?> Current = new(() => null);

    /// <summary>The installed factory; null until the start-up has set it.</summary>
    public static IManagedContentFactory? Factory
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    internal static IManagedContentFactory Installed => Factory ?? throw new InvalidOperationException("No content factory is installed.");
}
