namespace Vyx2.Shops;

/// <summary>Defines a <see cref="TweeningObject"/> by the name of its part in the layout.</summary>
[Authored]
public sealed class ExtraTweeningShopUIComponentsModel
{
    public string UIComponentName { get; init; } = "";

    public float Multiplier { get; init; } = 1f;
}
