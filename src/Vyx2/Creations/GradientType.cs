/*
 * Lists the gradient choices; an unset field means None.
 */
namespace Vyx2.Creations;

public enum GradientType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Diagonal = 3,
}
