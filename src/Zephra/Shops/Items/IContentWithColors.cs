namespace Zephra.Shops;

/// <summary>Content whose colours a player can choose.</summary>
public interface IContentWithColors
{
    event Action<IContentWithColors>? ColorsChanged;

    IReadOnlyList<Color> Colors { get; set; }

    IReadOnlyList<Color> DefaultColors { get; }
}
