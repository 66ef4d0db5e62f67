/*
 * Kinds of news for a query; their names are sent, not their numbers.
 */
namespace Zephra.Hud;

public enum TypeFilter
{
    All = 0,
    News = 1,
    Banner = 2,
    LoadingScreen = 3,
}
