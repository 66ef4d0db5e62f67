using Vyx2.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class BackgroundItemRelation(ItemDescription itemDescription) : ArtbookItemRelation(itemDescription)
{
    /// <summary>The kind of background: "Gradient", "Asset" or "Quad".</summary>
    public string? Type => GameData?.Types is [var first, ..] ? first : null;

    public GradientType GradientType => Enum.TryParse<GradientType>(GameData?.GradientType, out var type) ? type : GradientType.None;

    public bool Tiled => GameData?.Tiled ?? false;

    public bool Vector => GameData?.Vector ?? false;

    /// <summary>Whether dark letters can hardly be read on it.</summary>
    public bool Dark => GameData?.Dark ?? false;

    public override IItemRelation Clone() => CopyTo(new BackgroundItemRelation(Item));
}
