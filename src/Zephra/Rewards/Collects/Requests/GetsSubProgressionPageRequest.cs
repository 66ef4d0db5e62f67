/*
 * Loads one page of a group's single grants, which arrive in ChildCollects; the answer's
 * PaginationToken leads to the next page.
 */
namespace Zephra.Rewards;

public sealed class GetsSubProgressionPageRequest : CollectsRequest<ProgressionCollectsData>
{
    public GetsSubProgressionPageRequest(string? groupId, string? paginationToken)
        : base("collects", groupId, "children") => AskForPage(paginationToken);

    protected override ProgressionCollectsData Read(string text) => FieldJson.Read<ProgressionCollectsData>(text);
}
