namespace Vyx2.Avatars;

/// <summary>Draws a prop or a pet in the colours that the player has chosen.</summary>
public interface IColorableRenderer
{
    void SetColors(IReadOnlyList<Color> colors);
}
