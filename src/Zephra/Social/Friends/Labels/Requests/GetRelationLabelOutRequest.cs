/*
 * Reads a page of outgoing label requests; Nodes completes the query text too.
 */
namespace Zephra.Social;

public sealed class GetRelationLabelOutRequest(int page, int pageSize) : LabelPageQuery(
    "query GetRequestLabelOut($profileId: String!, $gameId: String!, $page: Int, $pageSize: Int) {labelRequestsOut" + Nodes, "labelRequestsOut", page, pageSize);
