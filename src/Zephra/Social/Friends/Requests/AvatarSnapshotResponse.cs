/*
 * Wraps the data of an avatar snapshot response; Data may be null.
 */
namespace Zephra.Social;

public sealed class AvatarSnapshotResponse
{
    public AvatarSnapshotData? Data { get; set; }
}
