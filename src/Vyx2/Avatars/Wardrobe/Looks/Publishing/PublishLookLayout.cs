/*
 * Hides the looks shop from the moment this screen has loaded until it is disposed. The trash
 * button only raises an event, so the subscriber decides what discarding involves, while the
 * download button opens its popup directly. The trash button is stored in OnLoaded, so
 * SetTrashButtonInteractability must not be called before that.
 */
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Replaces the looks shop while a look is being published. In it the player can discard or download the finished picture.</summary>
public sealed class PublishLookLayout : UILoadable
{
    public const string PopupContainer = "d1c8c5f7-6e8e-45a1-b235-c919e1e19d88";
    private const string ThrowAwayButton = "96159f7a-0962-4be5-8d55-3cb52f5c5ebd";
    private const string DownloadButton = "415f91c1-55f9-494b-aa08-b122e65d39b4";

    private ButtonUI trashButton = null!;

    public event Action? TrashButtonPressed;

    public void SetTrashButtonInteractability(bool interactable) => trashButton.SetEnabled(interactable);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "publish_ugc_looks";
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // The lambda reads the event at each click, so handlers that subscribe after loading are
        // called too.
        trashButton = this.OnClick(ThrowAwayButton, () => TrashButtonPressed?.Invoke())!;
        this.OnClick(DownloadButton, OpenDownloadPopup);
        DressingRoomLooks.SetShopVisible(false);
    }

    protected override void OnDisposed()
    {
        DressingRoomLooks.SetShopVisible(true);
        base.OnDisposed();
    }

    private static void OpenDownloadPopup() =>
        Managers.UIManager.OpenByIdAndType(DownloadLookPopup.LoadableId, typeof(DownloadLookPopup), nameof(UIConfig.FixedLayers.Back));
}
