namespace Vyx2.Creations;

public enum GradientType
{
    None = 0,

    /// <summary>Horizontal bands: the colour changes from top to bottom.</summary>
    Horizontal = 1,
    Vertical = 2,
    Diagonal = 3,
}
