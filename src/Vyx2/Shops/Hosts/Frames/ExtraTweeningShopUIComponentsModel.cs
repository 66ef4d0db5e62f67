namespace Vyx2.Shops;

/// <summary>A <see cref="TweeningObject"/> of a layout, by its name.</summary>
[Authored]
public sealed class ExtraTweeningShopUIComponentsModel
{
    public string UIComponentName { get; init; } = "";

    public float Multiplier { get; init; } = 1f;
}
