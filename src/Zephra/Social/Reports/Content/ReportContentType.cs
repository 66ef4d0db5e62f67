/*
 * Names the content type that a creation report can carry.
 */
namespace Zephra.Social;

public static class ReportContentType
{
    public const string UGC = "UGC";
}
