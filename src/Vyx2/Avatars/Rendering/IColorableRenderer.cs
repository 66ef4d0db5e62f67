namespace Vyx2.Avatars;

/// <summary>Lets a prop or a pet take the colours that were chosen for it.</summary>
public interface IColorableRenderer
{
    void SetColors(IReadOnlyList<Color> colors);
}
