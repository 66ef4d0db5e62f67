namespace Vyx2.Shops;

/// <summary>The two groups of toggles around hosted shops.</summary>
public enum ToggleGroup
{
    Group1 = 0,
    Group2 = 1,
}
