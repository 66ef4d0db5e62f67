/*
 * Holds the cursor for the next page of reactors and whether there is one.
 */
namespace Zephra.Creations;

public sealed class PageInfo
{
    public string? NextPage { get; set; }

    public bool HasNextPage { get; set; }
}
