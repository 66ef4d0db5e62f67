/*
 * Carries the data that AvatarSnapshotStyler receives when its label resolves to this style.
 */
namespace Zephra.UI;

public sealed class AvatarSnapshotStyle : DataTypedStyle<AvatarSnapshotStyleData>;
