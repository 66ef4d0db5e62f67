/*
 * Opens the profile popup of the player whose avatar was clicked.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class AvatarSnapshotClickedEventHandler : IEventHandler<AvatarClickedEvent>
{
    public void Execute(AvatarClickedEvent e) => ProfilePopupManager.Show(e.Profile);
}
