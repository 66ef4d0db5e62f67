/*
 * Separates item rows from progression rows; claim-all takes only the latter.
 */
namespace Vyx2.Rewards;

public enum CollectCategory
{
    Items = 0,
    Progressions = 1,
}
