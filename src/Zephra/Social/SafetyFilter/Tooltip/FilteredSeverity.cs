/*
 * Tells whether words are hidden as bad or as unknown.
 */
namespace Zephra.Social;

public enum FilteredSeverity
{
    BadWords = 0,
    UnknownWords = 1,
}
