/*
 * Lists the branches of a report; None stands for the first screen.
 */
namespace Zephra.Social;

public enum ReportCategory
{
    None = 0,
    Inappropriate = 1,
    Worried = 2,
}
