/*
 * Genders for a news query, which sends the member's name.
 */
namespace Zephra.Hud;

public enum GenderFilter
{
    All = 0,
    Boy = 1,
    Girl = 2,
}
