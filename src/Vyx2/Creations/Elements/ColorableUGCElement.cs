using Zephra.Shops;

namespace Vyx2.Creations;

public abstract class ColorableUGCElement : UGCElement
{
    /// <summary>Raised when new colours have been stored and are shown.</summary>
    public event Action<ColorableUGCElement>? ColorsUpdated;

    /// <summary>Whether editors let the player change the colours even after he has bought the item.</summary>
    public virtual bool OwnedItemsAreRecolorable { get; set; } = true;

    /// <summary>The colours that the thing has until the player chooses others.</summary>
    public virtual IReadOnlyList<Color> DefaultColors => (model?.ItemRelation as IContentWithColors)?.DefaultColors ?? [];

    public IReadOnlyList<Color>? GetColors() => (model as ColorableUGCElementModel)?.Colors;

    public bool HasColors() => GetColors() is { Count: > 0 };

    /// <summary>Shows the colours without storing them.</summary>
    public abstract void SetColors(IReadOnlyList<Color>? colors);

    /// <summary>Stores the colours without showing them.</summary>
    public void SaveColors(IReadOnlyList<Color>? colors)
    {
        if (model is not ColorableUGCElementModel colorable)
            throw new InvalidOperationException($"The element's model is of type {model?.GetType().FullName} which does not extend ColorableUGCElementModel");
        colorable.Colors = colors;
    }

    public void UpdateColors(IReadOnlyList<Color>? colors)
    {
        SaveColors(colors);
        SetColors(colors);
        ColorsUpdated?.Invoke(this);
    }

    /// <summary>Returns one of the colours, or the default if the document has too few.</summary>
    protected static Color ColorAt(IReadOnlyList<Color>? colors, int index, Color otherwise) => index >= 0 && index < colors?.Count ? colors[index] : otherwise;
}
