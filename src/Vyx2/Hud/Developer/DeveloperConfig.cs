/*
 * Loads the developer settings from a config asset, and throws an InvalidOperationException
 * instead if DeveloperTools.AreOn is false.
 */
namespace Vyx2.Hud;

public sealed class DeveloperConfig : ConfigAsset
{
    public static DeveloperConfig Instance => DeveloperTools.AreOn
        ? App.Resources.Load<DeveloperConfig>("config/DeveloperConfig")
        : throw new InvalidOperationException("The program was not started for development.");

    /// <summary>The password of all registered test players.</summary>
    public string TestPassword { get; init; } = "";
}
