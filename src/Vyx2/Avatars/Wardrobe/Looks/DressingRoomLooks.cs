/*
 * Opens and closes the looks panel around an editor, its shop container and its item panel. Open
 * runs OpenInner, which loads the shop, connects the parts of its container and only then shows
 * the editor. The close button goes through CloseLooks and Leave, which asks the editor before
 * Close takes everything down. Current holds the panel that awoke last, and isHiding lets Show,
 * Hide and HideSlowly agree on whether the panel is on its way out.
 */
using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The panel in which the player composes a look: an editor, with its shop and its item panel.</summary>
public sealed class DressingRoomLooks : ZephraBehaviour
{
    private const string ContainerId = "187d0107-4f53-47a4-a38e-38edbc3c54e8";
    public const string ShopContainer = "6ea5d05e-ed36-4d25-a793-b7042c4f2d8f";
    private const string CloseLooksButton = "8bbc686d-294a-439f-ab8f-4af1b5506632";
    private const double HideSeconds = 0.3;
    /// <summary>
    /// Longer than HideSeconds (0.5 against 0.3), so HideSlowly has switched the panel off before
    /// Close publishes LooksIsClosing.
    /// </summary>
    private const double CloseSeconds = 0.5;

    private static readonly StaticState<DressingRoomLooks?> Current = new(() => null);

    /// <summary>
    /// True from the start of HideSlowly until the panel is off. Meanwhile Show returns at once and
    /// a second Hide starts nothing.
    /// </summary>
    private bool isHiding;

    public static DressingRoomLooks? Instance => Current.Value.OrNull();

    public DressingRoomLooksEditor Editor { get; set; } = null!;

    public DressingRoomSkeletalAvatarPreview AvatarPreview { get; set; } = null!;

    public ShareLook ShareLook { get; set; } = null!;

    /// <summary>Hides the shop while something else is shown in its place, or shows it again.</summary>
    public static void SetShopVisible(bool isVisible) => Managers.UIManager.GetFirstInstanceOf(ContainerId)?.Visible = isVisible;

    public void Open() => OpenInner(Lifetime).Detach("The looks panel did not open");

    public async Task Close()
    {
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>().OrNull()?.Close();
        UIUtility.TryCloseUiOnScene(ContainerId);
        AvatarPreview.SetClickable(true);
        // On an active panel this reaches Editor.Hide before its first wait. The editor has then
        // cancelled the old visit and begun a new one, so the tasks that OnResetLook starts are
        // not cancelled with the old visit.
        Hide();
        Editor.OnResetLook();
        await App.Loop.Seconds(CloseSeconds, Lifetime);
        EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksIsClosing));
    }

    /// <summary>Closes the panel. If the look has not been published, the player is asked first.</summary>
    public void CloseLooks() => Leave().Detach("The looks panel did not close");

    /// <summary>Shows the panel. Does nothing while the panel is being hidden.</summary>
    public void Show()
    {
        if (isHiding)
            return;

        SceneObject.SetActive(true);
        Editor.Show();
    }

    public void Hide()
    {
        if (!isHiding && SceneObject.ActiveSelf)
            HideSlowly().Detach("The looks panel stayed");
    }

    public void OnDimensionsChanged(PixelSize screenSize) => Editor.OnDimensionsChanged(screenSize);

    protected override void OnAwake() => Current.Value = this;

    protected override void OnStart()
    {
        Editor.PreviewGenerated += KeepPicture;
        Editor.Init(AvatarPreview).Detach("The looks editor is not ready");
        SceneObject.SetActive(false);
    }

    protected override void OnDestroyed() => Editor?.PreviewGenerated -= KeepPicture;

    private async Task Leave()
    {
        // When the player chooses to publish, the looks editor answers false, and the panel stays
        // open for the publishing steps.
        if (await Editor.MayLeave())
            await Close();
    }

    private void KeepPicture(Texture picture) => ShareLook.SetTextures(picture);

    private async Task OpenInner(CancellationToken token)
    {
        EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksOpened));
        AvatarPreview.SetClickable(false);
        // Must finish first, because the lines below look up the container and its parts by id and
        // name.
        await ShopUtility.OpenShopUsingContainingLayout("looks_shop_config", ContainerId, ShopContainer, isGenderSpecific: false, token);

        var container = Managers.UIManager.GetFirstInstanceOf(ContainerId)!;
        var panel = Managers.UIManager.Open<LooksEditorJokerPanel>(nameof(UIConfig.FixedLayers.Back));
        if (container.GetComponentByName<ContainerUI>("JokerPanelContainer") is { } place)
            panel.Transform.SetParent(place.Transform, keepWorldPlacement: false);
        Editor.SetJokerPanel(panel);
        container.Part<ButtonUI>(CloseLooksButton).Clicked += CloseLooks;
        SomebodyElseButton.PutInto(container.GetComponentByName<ContainerUI>("Next player")!.GetRectTransform());
        // Comes last, so that the editor has its item panel before the player can select anything.
        Show();
    }

    private async Task HideSlowly()
    {
        isHiding = true;
        Editor.Hide();
        await App.Loop.Seconds(HideSeconds, Lifetime);
        SceneObject.SetActive(false);
        isHiding = false;
    }
}
