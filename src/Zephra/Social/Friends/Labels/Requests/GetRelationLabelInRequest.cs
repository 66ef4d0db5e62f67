/*
 * Reads a page of incoming label requests; Nodes completes the query text.
 */
namespace Zephra.Social;

public sealed class GetRelationLabelInRequest(int page, int pageSize) : LabelPageQuery(
    "query GetRequestLabelIn($profileId: String!, $gameId: String!, $page: Int, $pageSize: Int) {labelRequestsIn" + Nodes, "labelRequestsIn", page, pageSize);
