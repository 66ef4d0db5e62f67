/*
 * Offers the download of a look's picture, with one toggle that chooses between the whole look and
 * the avatar alone. Setup finds the scene's ShareLook once and keeps it, and the save button hands
 * it the choice and closes the popup.
 */
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Asks whether the player wants to download the picture of the whole look or only of the avatar.</summary>
public sealed class DownloadLookPopup : UILoadable
{
    public const string LoadableId = "21e0e7e3-20c3-484b-9a35-153868881803";
    private const string OnlyTheAvatar = "781bd849-d8f8-4680-93be-c3d2e7b9ad31";
    private const string CancelButton = "1a162442-5f58-4670-9b62-af1f97ca9c73";
    private const string SavePictureButton = "87f2e96c-0477-46f8-9bf2-60a9e3d555fd";

    private ToggleUI avatarOnlyToggle = null!;
    private ShareLook? shareLook;

    public DownloadLookPopup() => ResourceId = "download_look_popup";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        avatarOnlyToggle = Part<ToggleUI>(OnlyTheAvatar);
        avatarOnlyToggle.Toggle.SetSilently(false);
        this.OnClick(CancelButton, Close);
        this.OnClick(SavePictureButton, Download);
        shareLook = App.Scenes.Find<ShareLook>();
    }

    private void Download()
    {
        // The ShareLook was found during setup and can be gone by the time of the click. The popup
        // then stays open, because this returns before Close.
        if (!shareLook.IsAlive())
        {
            Report.Error("There is no picture of the look to keep");
            return;
        }

        shareLook.ShareLookRequest(avatarOnlyToggle.Toggle.IsOn);
        Close();
    }
}
