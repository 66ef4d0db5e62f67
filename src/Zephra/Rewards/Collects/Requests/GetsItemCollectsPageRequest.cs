/*
 * Loads one page of waiting items; the answer's PaginationToken goes into the request for the next
 * page.
 */
namespace Zephra.Rewards;

public sealed class GetsItemCollectsPageRequest : CollectsRequest<ItemCollectsData>
{
    public GetsItemCollectsPageRequest(string? paginationToken)
        : base("itemCollects") => AskForPage(paginationToken);

    protected override ItemCollectsData Read(string text) => FieldJson.Read<ItemCollectsData>(text);

    /// <summary>
    /// This page has null for both ItemCollects and PaginationToken.
    /// </summary>
    protected override ItemCollectsData GetEmptyValue() => new();
}
