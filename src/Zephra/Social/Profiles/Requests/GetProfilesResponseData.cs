/*
 * Mirrors the inner data object, which holds the list of profiles.
 */
namespace Zephra.Social;

public sealed class GetProfilesResponseData
{
    public IReadOnlyList<ProfileData>? Profiles { get; set; }
}
