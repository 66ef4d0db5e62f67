/*
 * Selects the underlay keyword that TextStyleData turns on; None leaves both off.
 */
namespace Zephra.UI;

public enum UnderlayType
{
    None = 0,
    Normal = 1,
    Inner = 2,
}
