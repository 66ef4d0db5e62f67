/*
 * Age groups for a news query, sent by member name.
 */
namespace Zephra.Hud;

public enum AgeFilter
{
    All = 0,
    Overage = 1,
    Underage = 2,
}
