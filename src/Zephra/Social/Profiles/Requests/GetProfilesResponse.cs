/*
 * Mirrors the outermost object of the JSON answer to GetProfilesRequest.
 */
namespace Zephra.Social;

public sealed class GetProfilesResponse
{
    public GetProfilesResponseData? Data { get; set; }
}
