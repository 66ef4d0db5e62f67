using Vyx2.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows the other player of a gift: its giver, or its receiver if the user has sent it.</summary>
internal static class GiftParty
{
    public static bool IsFromPlayer(this Gift gift) => gift.GiverProfileId == Current.Profile?.Id;

    public static ProfileGraphData? RecordOfOther(this Gift gift) => gift.IsFromPlayer() ? gift.ReceiverProfile : gift.GiverProfile;

    /// <summary>Shows the other player. If he has no profile any more, a text says that he has been deleted.</summary>
    public static void Show(Gift gift, Profile? other, AvatarSnapshotUI face, TextUI caption)
    {
        face.Show(other);
        if (other is null)
            caption.SetLocalizeKey("USER_DELETED");
        else
            caption.SetLocalizeKey(gift.IsFromPlayer() ? "VYX2_TO" : "VYX2_FROM", [other.Name]);
    }
}
