/*
 * Separates bad words from merely unknown ones, with explicitly numbered values.
 */
namespace Zephra.UI;

public enum FilteredSeverity
{
    BadWords = 0,
    UnknownWords = 1,
}
